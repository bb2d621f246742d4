import type { ShownAt } from "@/core/send-once-messages";

/** Lists the orders of both metals, those that aren't paid yet too. */
export const ORDERS_PAGE = { name: "سفارش‌ها", href: "/investment/physical-delivery" } as const satisfies ShownAt;

import { lazy, type ComponentType } from "react";

/** Each section shows one family of components in its states, at /gallery/<name>. */
export const sections = new Map<string, ComponentType>([
  ["accordion", lazy(() => import("./accordion"))],
  ["alerts", lazy(() => import("./alerts"))],
  ["amounts", lazy(() => import("./amounts"))],
  ["buttons", lazy(() => import("./buttons"))],
  ["chips", lazy(() => import("./chips"))],
  ["codes", lazy(() => import("./codes"))],
  ["config-rows", lazy(() => import("./config-rows"))],
  ["dates", lazy(() => import("./dates"))],
  ["favorites", lazy(() => import("./favorites"))],
  ["fields", lazy(() => import("./fields"))],
  ["icons", lazy(() => import("./icons"))],
  ["receipt", lazy(() => import("./receipt"))],
  ["rows", lazy(() => import("./rows"))],
  ["secure-payment", lazy(() => import("./secure-payment"))],
  ["selection", lazy(() => import("./selection"))],
  ["services", lazy(() => import("./services"))],
  ["sheet-screen", lazy(() => import("./sheet-screen"))],
  ["sheets", lazy(() => import("./sheets"))],
  ["text", lazy(() => import("./text"))],
  ["toasts", lazy(() => import("./toasts"))],
]);

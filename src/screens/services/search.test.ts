/*
 * Checks which services a query finds and that their ids stay apart, on one small set of
 * categories. The set holds the awkward cases: a slider among the sections, a service without a
 * name, one name in two categories and a category without services.
 */
import type { LayoutSection, LayoutService } from "@/core/service-actions";
import { findServices, getCategories } from "./search";

const category = (headerName: string, ...names: string[]) =>
  ({
    type: "SERVICE_SET",
    headerName,
    services: names.map((persianName) => ({ persianName }) as LayoutService),
  }) as LayoutSection;

const categories = getCategories([
  category("کارت", "صدور کارت", "رمز دوم", "کارت VIP"),
  { type: "SLIDER", height: 1, slides: [{ persianName: "بنر کارت" } as LayoutService] },
  category("انتقال وجه", "کارت به کارت", "", "کارت VIP"),
  category("بی خدمت"),
]);

test("services are found by a part of their name, and from outside by their category's", () => {
  const found = (query: string, byCategory: boolean) =>
    findServices(categories, query, { byCategory }).map(({ service }) => service.persianName);
  expect(found("vip", true)).toEqual(["کارت VIP", "کارت VIP"]);
  // "رمز دوم" has no such word in its name and is found through its category.
  expect(found("کارت", true)).toEqual(["صدور کارت", "رمز دوم", "کارت VIP", "کارت به کارت", "کارت VIP"]);
  expect(found("کارت", false)).toEqual(["صدور کارت", "کارت VIP", "کارت به کارت", "کارت VIP"]);

  // Six services, three in each of the first two categories. Ids run from 0-0 to 0-2 and from 1-0
  // to 1-2, the slider being dropped before the counting, so the repeated card gets two.
  const ids = findServices(categories, "", { byCategory: true }).map(({ id }) => id);
  expect(new Set(ids).size).toBe(6);
});

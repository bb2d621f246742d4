export interface LayoutPageHeader {
  title?: string;
  /** "search" brings the button that opens the search. */
  leftIcon?: "search";
}

/** The headers of the pages of services, by the name of their layout. */
export const LAYOUT_PAGE_META = new Map<string, LayoutPageHeader>([
  ["all", { title: "خدمات تیکسابانک", leftIcon: "search" }],
  ["investment", { title: "تیکسا سرمایه" }],
]);

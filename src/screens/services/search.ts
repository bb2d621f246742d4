import { searchPattern } from "@/core/format/search";
import type { LayoutSection, LayoutService } from "@/core/service-actions";

export type Category = Extract<LayoutSection, { type: "SERVICE_SET" }>;

interface FoundService {
  /** A service may stand in several categories, and even twice in one. */
  id: string;
  service: LayoutService;
  categoryName: string;
}

export const getCategories = (sections: LayoutSection[]) =>
  sections.filter((section) => section.type === "SERVICE_SET");

/** The services with the query in their names or, if wanted, in that of their category. */
export function findServices(categories: Category[], query: string, { byCategory }: { byCategory: boolean }) {
  const wanted = searchPattern(query);
  return categories.flatMap(({ headerName, services }, category) =>
    services
      .map((service, at): FoundService => ({ id: `${category}-${at}`, service, categoryName: headerName }))
      .filter(({ service }) => wanted.test(service.persianName) || (byCategory && wanted.test(headerName))),
  );
}

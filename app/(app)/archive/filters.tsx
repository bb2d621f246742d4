export { Filters as default } from "@/screens/archive/ArchiveFilters";

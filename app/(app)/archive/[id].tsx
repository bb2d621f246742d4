export { ArchiveDetailPage as default } from "@/screens/archive/ArchiveDetailPage";

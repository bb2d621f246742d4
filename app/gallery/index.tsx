export { default } from "@/gallery/GalleryIndex";

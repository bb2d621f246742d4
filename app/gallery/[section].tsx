export { default } from "@/gallery/GallerySection";

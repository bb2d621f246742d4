export { clearCacheAndReload as applyUpdate } from "./clear-cache-and-reload";

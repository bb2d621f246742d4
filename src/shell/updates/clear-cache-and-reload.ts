/** Gets the newest version into a browser that may hold old files, and keeps the page. */
export async function clearCacheAndReload(): Promise<void> {
  try {
    const workers = (await navigator.serviceWorker?.getRegistrations()) ?? [];
    await Promise.all(workers.map((worker) => worker.unregister()));
  } catch (error) {
    console.error("Failed to unregister service workers", error);
  }
  try {
    const names = "caches" in window ? await caches.keys() : [];
    await Promise.all(names.map((name) => caches.delete(name)));
  } catch (error) {
    console.error("Failed to clear cache storage", error);
  }
  const page = new URL(window.location.href);
  page.searchParams.set("_reload", String(Date.now()));
  window.location.replace(page);
}

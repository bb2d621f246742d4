/* global clients */

/** Shows the bank's notifications, also while the app is closed. */
self.addEventListener("push", (event) => {
  const { title, body } = event.data?.json() ?? {};
  const options = { body, lang: "fa", dir: "rtl", silent: true };
  event.waitUntil(self.registration.showNotification(title || "تیکسابانک", options));
});

self.addEventListener("notificationclick", (event) => {
  event.notification.close();
  const bringForward = async () => {
    const [open] = await clients.matchAll({ type: "window", includeUncontrolled: true });
    return open ? open.focus() : clients.openWindow("/");
  };
  event.waitUntil(bringForward());
});

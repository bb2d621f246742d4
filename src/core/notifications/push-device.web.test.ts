import { leaveDevice } from "./push-device";

test("a browser that a customer signs out of shows none of their notices, and gets no more", async () => {
  const notices = [{ close: jest.fn() }, { close: jest.fn() }];
  const unsubscribe = jest.fn();
  const worker = {
    getNotifications: async () => notices,
    pushManager: { getSubscription: async () => ({ unsubscribe }) },
  };
  Object.assign(navigator, { serviceWorker: { getRegistration: async () => worker } });
  await leaveDevice();
  for (const { close } of notices) expect(close).toHaveBeenCalledTimes(1);
  expect(unsubscribe).toHaveBeenCalledTimes(1);

  // One that never had any.
  Object.assign(navigator, { serviceWorker: { getRegistration: async () => undefined } });
  await leaveDevice();
});

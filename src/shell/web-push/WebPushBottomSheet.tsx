/** Only the web build in Safari has to ask for notifications with a button of its own. */
export function WebPushBottomSheet() {
  return null;
}

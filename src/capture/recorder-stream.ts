export type Facing = "front" | "back";

// Only a browser opens camera and microphone ahead of the recorder's view; a phone's view does so itself.
export const parkRecorderStream = async (_facing: Facing) => {};
export const clearWebRecorderPendingStream = () => {};

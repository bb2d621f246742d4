// Only a browser has a history of its own beside the app's screens.
export const takeOverHistory = () => {};
export const returnToHomeEntry = async () => false;

// Only a browser has a history of its own beside the app's screens.
export const markHistory = () => {};
export const returnToHomeEntry = async () => false;
export const takeTurns = (_turns: (action: () => void) => void) => {};

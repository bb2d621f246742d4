/** Within this time a quick finger taps again. */
export const SECOND_TAP_MS = 500;

/**
 * Lets a second tap pass while the camera still lies over the form: the form's button appears where the camera's was,
 * and would send what nobody has looked at.
 */
export const secondTap = () => new Promise<void>((resolve) => setTimeout(resolve, SECOND_TAP_MS));

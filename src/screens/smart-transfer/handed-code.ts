/**
 * A one-time code that the bank handed to the app, on its way to the screen that sends it back. It must not stand in
 * the address, where the browser's history would keep it.
 */
let handed: { trackingId: string; otp: string } | undefined;

export function handOverCode(trackingId: string, otp: string | undefined) {
  handed = otp ? { trackingId, otp } : undefined;
}

export const getHandedCode = (trackingId: string) => (handed?.trackingId === trackingId ? handed.otp : undefined);

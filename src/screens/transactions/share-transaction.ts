import { shareText } from "@/core/share";

/** The system's own share sheet opens above the details, which stay. */
export const shareTransaction = (text: string, _onDone: () => void) => shareText({ title: "رسید تراکنش", text });

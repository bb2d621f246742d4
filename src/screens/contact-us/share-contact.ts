import type { ContactUsItem } from "@/core/remote-config";
import { copyToClipboard } from "@/core/service-actions";
import { shareText } from "@/core/share";

const textOf = ({ title, value, shareValue }: ContactUsItem) => `${title} تیکسابانک\n\n${shareValue || value}`;

/** What a contact offers; there may be nothing worth copying. */
export const offersOf = ({ value, shareValue, copyable }: ContactUsItem) => ({
  copy: copyable === true && Boolean(shareValue || value),
  share: Boolean(shareValue),
});

export const copyContact = (item: ContactUsItem) => copyToClipboard(textOf(item));

/** Closing the system's share sheet is no failure. */
export const shareContact = (item: ContactUsItem) =>
  shareText({ title: "ارتباط با تیکسابانک", text: textOf(item) }).catch(() => undefined);

import { requireOptionalNativeModule } from "expo";
import { leavePushService } from "./notifications/push";

/** Web pages in the app's own frame; browsers keep them apart from the app by themselves. */
interface ForeignPagesModule {
  forget: () => Promise<void>;
}

/**
 * Takes what a customer leaves on the device outside the app: notices, the address that new ones come to, and whatever
 * others' pages know them by. Each may fail without harm to the others.
 */
export function forgetCustomer() {
  void leavePushService();
  requireOptionalNativeModule<ForeignPagesModule>("ForeignPages")
    ?.forget()
    .catch(() => {});
}

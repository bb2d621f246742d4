import { apiClient } from "@/core/api/client";
import { withBiometricConfirmation } from "@/core/biometric-confirmation";
import {
  asFigure,
  asOptionalBoolean,
  asOptionalNumber,
  asOptionalString,
  asString,
  extrasOf,
  isRecord,
  listOf,
  oneOf,
  type Read,
  recordOf,
} from "@/core/format/records";
import { summaryParts } from "@/core/summary";

/** Whether a reissued card keeps its number. */
export type PanModeEnum = "KEEP_OLD_PAN" | "NEW_PAN";

export const isPanMode = (param: unknown): param is PanModeEnum => param === "KEEP_OLD_PAN" || param === "NEW_PAN";

/** Reads the mode from a route; whatever is no mode keeps the number. */
export const toPanMode = (param: unknown): PanModeEnum => (isPanMode(param) ? param : "KEEP_OLD_PAN");

const cardRecord = recordOf({
  /** Only the card's statement names it; empty, that is the statement of the customer's card all the same. */
  id: asString,
  /** Rials; absent while the bank doesn't know it. */
  balance: asFigure,
  cardNumber: asOptionalString,
  /** The year before the month: "08/05". */
  expirationDate: asOptionalString,
  cvv2: asOptionalString,
  frontImage: asOptionalString,
  backImage: asOptionalString,
  depositNumber: asOptionalString,
  nextClientPage: oneOf("ACTIVATE_CARD", "REACTIVATE_CARD", "REQUEST_DELIVERY", "TRACK_DELIVERY", "DONE"),
});
export type CardRecord = Read<typeof cardRecord>;
/** What the customer does next with the card. */
export type ClientCardPageEnum = NonNullable<CardRecord["nextClientPage"]>;

export const isCardNeedActivation = (card?: CardRecord) => card?.nextClientPage === "ACTIVATE_CARD";
export const isCardDisabled = (card?: CardRecord) => card?.nextClientPage === "REACTIVATE_CARD";

/** An entry of the card's menu; the server chooses which there are and how they nest. */
export interface CardOperation {
  name: string;
  label: string;
  items?: CardOperation[];
}

const cardOperation = (value: unknown): CardOperation | undefined =>
  recordOf({ name: asString, label: asString, items: extrasOf(cardOperation) }, "name")(value);

const sentDetails = recordOf({ card: cardRecord, operations: extrasOf(cardOperation) });
/** Without a card the customer has none; one that can't be read is there all the same. */
const cardDetails = (value: unknown) => {
  const details = sentDetails(value);
  return details?.card || !isRecord(value) || value.card === undefined ? details : undefined;
};
export type CardDetails = Read<typeof cardDetails>;

/** A design that a card can be ordered in. */
const cardTemplate = recordOf(
  {
    code: asString,
    title: asOptionalString,
    frontImage: asOptionalString,
    backImage: asOptionalString,
    /** Rials; only fan cards have a price. */
    amount: asOptionalNumber,
    /** False takes the design off the offer. */
    selectable: asOptionalBoolean,
  },
  "code",
);
export type CardTemplate = Read<typeof cardTemplate>;
const cardTemplates = recordOf({ templates: listOf(cardTemplate) });

const cardDeliverySummary = recordOf({
  ...summaryParts,
  cardTemplateUrl: asOptionalString,
  cardTitle: asOptionalString,
  address: asOptionalString,
  postalCode: asOptionalString,
});
export type CardDeliverySummary = Read<typeof cardDeliverySummary>;
const vipCardSummary = recordOf({ ...summaryParts, title: asOptionalString, iconUrl: asOptionalString });

const tracking = recordOf({
  /** How far the post is with the card: one of `ClientDeliveryStepEnum`, unless the bank has learnt another. */
  deliveryStep: asOptionalString,
  cardTemplate: recordOf({ title: asOptionalString, frontImage: asOptionalString, backImage: asOptionalString }),
  deliveryAddress: recordOf({ address: asOptionalString, postalCode: asOptionalString }),
  postalTrackingCode: asOptionalString,
  statusDescription: asOptionalString,
});
export type CardDeliveryTracking = Read<typeof tracking>;
export type ClientDeliveryStepEnum = "REGISTERED" | "PREPARING" | "SENT" | "DELIVERED";

interface Sends<Payload> {
  payload: Payload;
}

interface PinChange {
  currentPassword: string;
  newPassword: string;
}

interface OneTimeCode {
  otp: string;
}

/** What a paid operation starts; without an id nothing is to be paid. */
interface PaymentAnswer {
  paymentId?: string;
}

const CARD = "/gw/v1/banking/card";

export const getCardList = () => apiClient.get(CARD, { read: listOf(cardRecord) });
export const getCardDetails = () => apiClient.get(`${CARD}/details`, { read: cardDetails });
/** For presses whose answer got lost: the card as it stands now, when the customer has one. */
export const askForCard = async () => (await getCardDetails()).data.data?.card;

// The order: design, dynamic password, address, payment
export const getCardTemplates = () => apiClient.get(`${CARD}/templates`, { read: cardTemplates });
/** Whether the customer has a card that a new one would replace. */
export const getEligibilityReissue = () => apiClient.get<boolean>(`${CARD}/reissue/eligibility`);
export const issueCard = ({ payload }: Sends<{ cardTemplateCode: string }>) =>
  apiClient.once("post", CARD, payload, { expectsNothing: true });
export const reIssueCard = ({ payload }: Sends<{ cardTemplateCode: string; panMode: PanModeEnum }>) =>
  apiClient.once("post", `${CARD}/reissue`, payload, { expectsNothing: true });
export const activateCard = () => apiClient.once("post", `${CARD}/activate`, undefined, { expectsNothing: true });
export const getCardDeliverySummary = ({ addressId }: { addressId: string }) =>
  apiClient.get(`${CARD}/summary`, { params: { addressId }, read: cardDeliverySummary });
export const initiateCardOrder = ({ payload }: Sends<{ addressId: string }>) =>
  apiClient.once<PaymentAnswer | undefined>("post", `${CARD}/order`, payload);

// Delivery
/** The page itself says what went wrong. */
export const cardDeliveryTracking = () =>
  apiClient.get(`${CARD}/delivery/tracking`, { read: tracking, skipErrorToast: true });
export const confirmCardDeliveryTracking = () =>
  apiClient.once("post", `${CARD}/delivery/confirm`, undefined, { expectsNothing: true });

// PINs and codes
// Whoever holds an unlocked phone must not get a new PIN, whatever the owner has set for payments.
export const changeFirstPassword = withBiometricConfirmation(
  ({ payload }: Sends<PinChange>) =>
    apiClient.once("patch", `${CARD}/passwords/first`, payload, { expectsNothing: true }),
  { force: true },
);
export const changeSecondPassword = withBiometricConfirmation(
  ({ payload }: Sends<PinChange>) =>
    apiClient.once("patch", `${CARD}/passwords/second`, payload, { expectsNothing: true }),
  { force: true },
);
export const sendOtpForCardOperation = () => apiClient.post(`${CARD}/otp`, undefined, { expectsNothing: true });
export const resetFirstPassword = ({ payload }: Sends<OneTimeCode>) =>
  apiClient.once("post", `${CARD}/passwords/first/reset`, payload, { expectsNothing: true });
export const resetSecondPassword = ({ payload }: Sends<OneTimeCode>) =>
  apiClient.once("post", `${CARD}/passwords/second/reset`, payload, { expectsNothing: true });
export const sendCvv2BySms = ({ payload }: Sends<OneTimeCode>) =>
  apiClient.once("post", `${CARD}/cvv2/send`, payload, { expectsNothing: true });

// Blocking, taking back into use, closing
export const initiateTemporaryDeactivation = () => apiClient.post<PaymentAnswer>(`${CARD}/temporary-deactivation`);
export const initiateReactivation = () => apiClient.post<PaymentAnswer>(`${CARD}/reactivation`);
export const closeCard = () => apiClient.once("post", `${CARD}/close`, undefined, { expectsNothing: true });

// The fan card
export const getVipCardTemplates = () => apiClient.get(`${CARD}/vip/templates`, { read: cardTemplates });
export const getVipCardSummary = ({ templateCode }: { templateCode: string }) =>
  apiClient.get(`${CARD}/vip/summary`, { params: { templateCode }, read: vipCardSummary });
export const initiateVipCardOrder = ({
  payload,
}: Sends<{ cardTemplateCode: string; addressId: string; panMode: PanModeEnum; dynamicPasswordActivated: boolean }>) =>
  apiClient.once<PaymentAnswer | undefined>("post", `${CARD}/vip/order`, payload);

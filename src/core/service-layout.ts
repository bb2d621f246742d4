import {
  asOptionalBoolean,
  asNumber,
  asOptionalString,
  asString,
  listOf,
  mapOf,
  oneOf,
  type Read,
  recordOf,
} from "./format/records";

export const asActionType = oneOf(
  "IN_APP",
  "EXTERNAL",
  "WEB_VIEW",
  "MERCHANT_WEB_VIEW",
  "MERCHANT_EXTERNAL",
  "UNIMPLEMENTED",
  "UPDATE_REQUIRED",
);
export type ServiceActionType = Read<typeof asActionType>;

const action = {
  actionType: asActionType,
  url: asOptionalString,
  /** The service's key; for merchant actions the merchant's. */
  name: asOptionalString,
  persianName: asOptionalString,
};

/** What the server wants a press to do; nothing, when it is of a type that this app doesn't know. */
export const serviceAction = recordOf(action);
export type ServiceAction = Read<typeof serviceAction>;

/** A tile or a banner. */
const layoutService = recordOf({
  ...action,
  name: asString,
  persianName: asString,
  iconUrl: asOptionalString,
  imageUrl: asOptionalString,
  comingSoon: asOptionalBoolean,
});
export type LayoutService = Read<typeof layoutService>;

const USUAL_ICON_HEIGHT = 40;
const USUAL_BANNER_HEIGHT = 140;

const serviceSet = recordOf(
  {
    type: oneOf("SERVICE_SET"),
    headerName: asString,
    height: (value) => asNumber(value, USUAL_ICON_HEIGHT),
    services: listOf(layoutService),
  },
  "type",
  "services",
);

const slider = recordOf(
  {
    type: oneOf("SLIDER"),
    height: (value) => asNumber(value, USUAL_BANNER_HEIGHT),
    slides: listOf(layoutService),
  },
  "type",
  "slides",
);

/** One part of a page of services; `height` is that of the tiles' icons or of the banners. */
export type LayoutSection = Read<typeof serviceSet> | Read<typeof slider>;

/** Pages of services by name. */
export const layout = mapOf(listOf((value): LayoutSection | undefined => serviceSet(value) ?? slider(value)));
export type Layout = Read<typeof layout>;

import { apiClient } from "@/core/api/client";
import {
  asFigure,
  asId,
  asOptionalNumber,
  asOptionalString,
  asString,
  extrasOf,
  type Id,
  listOf,
  mapOf,
  type Read,
  recordOf,
} from "@/core/format/records";
import { asActionType } from "@/core/service-layout";
import { summaryParts } from "@/core/summary";

/** What some points are worth, held for the customer until it runs out. */
const quote = recordOf(
  {
    trackingId: asId,
    /** In seconds. */
    expireDateTime: asOptionalNumber,
    title: asOptionalString,
    iconUrl: asOptionalString,
    ...summaryParts,
  },
  "trackingId",
);
export type ClubInitiateConversionRecord = Read<typeof quote>;

const mission = recordOf(
  {
    name: asOptionalString,
    title: asString,
    subtitle: asOptionalString,
    iconUrl: asOptionalString,
    /** An icon of the app. */
    leading: asOptionalString,
    reward: recordOf({ template: asString, variables: mapOf(asString) }, "template"),
    descriptions: extrasOf(asOptionalString),
    footers: extrasOf(asOptionalString),
    status: asOptionalString,
    action: recordOf({ type: asActionType, name: asOptionalString, url: asOptionalString }, "type"),
  },
  "title",
);
export type ClubMissionRecord = Read<typeof mission>;

const CLUB = "/gw/v1/club";

export const getClubMissions = () =>
  apiClient.get(`${CLUB}/missions`, { read: recordOf({ missions: listOf(mission) }) });

export const getClubConvertEstimate = ({ params }: { params: { score: number } }) =>
  apiClient.get(`${CLUB}/convert-estimate`, { params, read: recordOf({ amount: asFigure }) });

export const clubInitiateConversion = ({ payload }: { payload: { score: number } }) =>
  apiClient.post(`${CLUB}/initiate-conversion`, payload, { read: quote });

export const clubConvert = ({ payload }: { payload: { trackingId: Id } }) =>
  apiClient.once("post", `${CLUB}/convert`, payload, { read: recordOf({ archiveId: asString }, "archiveId") });

import { apiClient } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";
import { normalizeHint } from "@/core/config-rows";
import {
  asOptionalNumber,
  asOptionalString,
  asString,
  extrasOf,
  listOf,
  named,
  oneOf,
  type Read,
  recordOf,
} from "@/core/format/records";
import { asActionType } from "@/core/service-layout";

const charity = recordOf(
  {
    id: asString,
    name: asOptionalString,
    description: asOptionalString,
    logoUrl: asOptionalString,
    /** In rials, like all amounts here. */
    minDirectDonation: asOptionalNumber,
    maxDirectDonation: asOptionalNumber,
  },
  "id",
);
export type CharityRecord = Read<typeof charity>;

const campaignState = oneOf("ACTIVE", "PAST");
export type CampaignState = Read<typeof campaignState>;

const campaign = recordOf(
  {
    id: asString,
    title: asOptionalString,
    imageUrl: asOptionalString,
    charityName: asOptionalString,
    /** Badges; `color` names their variant. */
    footerItems: extrasOf(recordOf({ text: asOptionalString, color: asOptionalString }, "text")),
    // Lists leave out what follows.
    state: campaignState,
    description: asOptionalString,
    targetAmount: asOptionalNumber,
    raisedAmount: asOptionalNumber,
    progressPercent: asOptionalNumber,
    contributorsCount: asOptionalNumber,
    minDonation: asOptionalNumber,
    maxDonation: asOptionalNumber,
  },
  "id",
);
export type CampaignRecord = Read<typeof campaign>;

/** Without it the remote configuration's amounts are offered. */
const quickAmounts = extrasOf(asOptionalNumber);

const charityDetail = (id: string) =>
  recordOf(
    {
      charity: named(id, charity),
      about: recordOf({
        description: asOptionalString,
        action: recordOf({ actionType: asActionType, url: asOptionalString, title: asOptionalString }, "actionType"),
      }),
      activeCampaigns: listOf(campaign),
      quickAmounts,
    },
    "charity",
  );
export type CharityDetailRecord = Read<ReturnType<typeof charityDetail>>;

const campaignDetail = (id: string) =>
  recordOf({ campaign: named(id, campaign), hints: extrasOf(normalizeHint), quickAmounts }, "campaign");
export type CampaignDetailRecord = Read<ReturnType<typeof campaignDetail>>;

interface PageParams {
  limit: number;
  /** The last item of the page before. */
  lastId?: string;
}

interface CampaignsParams extends PageParams {
  state: CampaignState;
  charityIds?: string[];
}

interface Donation {
  /** Of the charity or the campaign. */
  id: string;
  payload: { amount: number };
}

const CHARITIES = "/gw/v1/tiksayari/charities";
const CAMPAIGNS = "/gw/v1/tiksayari/campaigns";
const STARTS_PAYMENT = { read: recordOf({ paymentId: asString }) };

export const listCharities = ({ params }: { params: PageParams }) =>
  apiClient.get(CHARITIES, { params, read: listOf(charity) });
export const getCharityDetail = ({ id }: { id: string }) =>
  apiClient.get(`${CHARITIES}/${pathSegment(id)}`, { read: charityDetail(id) });
export const listCampaigns = ({ params }: { params: CampaignsParams }) =>
  apiClient.get(CAMPAIGNS, { params, read: listOf(campaign) });
export const getCampaignDetail = ({ id }: { id: string }) =>
  apiClient.get(`${CAMPAIGNS}/${pathSegment(id)}`, { read: campaignDetail(id) });

export const initiateDirectDonation = ({ id, payload }: Donation) =>
  apiClient.post(`${CHARITIES}/${pathSegment(id)}/donations/initiate`, payload, STARTS_PAYMENT);
export const initiateCampaignDonation = ({ id, payload }: Donation) =>
  apiClient.post(`${CAMPAIGNS}/${pathSegment(id)}/donations/initiate`, payload, STARTS_PAYMENT);

/*
 * Describes the referral requests and the records that their answers are read into. The item types
 * are derived from those readers, so a field changed in a reader changes for the screens too.
 */
import { apiClient } from "@/core/api/client";
import { pathSegment } from "@/core/api/path-segment";
import { asOptionalString, asString, listOf, type Read, recordOf } from "@/core/format/records";

const referralCode = recordOf({ refCode: asString, url: asString, referralMessage: asString });
export type ReferralCodeRecord = Read<typeof referralCode>;

/** Somebody who has signed up with the customer's code. */
const signUp = recordOf({
  id: asString,
  joinedAt: asString,
  maskedPhone: asString,
  statusName: asOptionalString,
});
export type ReferralStatsItem = Read<typeof signUp>;

const REFERRAL = "/gw/v1/referral";

export const getReferralCode = () => apiClient.get(`${REFERRAL}/code`, { read: referralCode });

export const sendReferralSMS = ({ payload }: { payload: { phoneNumber: string } }) =>
  apiClient.once("post", `${REFERRAL}/sms`, payload, { expectsNothing: true });

/**
 * Pages are chained by id, not by number: the stats query passes the id of the last sign-up of one
 * page as lastId for the next.
 */
export const getStats = ({ params }: { params: { lastId: string; limit: number } }) =>
  apiClient.get(`${REFERRAL}/stats/signup`, { params, read: listOf(signUp) });

/**
 * The code becomes a part of the path, hence pathSegment around it.
 */
export const validateReferralCode = ({ code }: { code: string }) =>
  apiClient.get(`${REFERRAL}/validate/${pathSegment(code)}`, { read: recordOf({ referrerTitle: asString }) });

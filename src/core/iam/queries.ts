import { useMutation, useQuery } from "@tanstack/react-query";
import { type ApiResponse, isUnauthorizedError } from "@/core/api/client";
import { toPayload } from "@/core/api/error-state";
import { useAuthStore } from "@/core/auth-store";
import { usePayloadQuery } from "@/core/focus-query";
import { patchPayload, queryClient } from "@/core/query-client";
import * as api from "./api";
import { forgetPasswordAuthConfig, useForgetPasswordStore } from "./forget-password-store";
import type { UserProfile } from "./types";

const GET_PROFILE_KEY = "GET_PROFILE";
const GET_AVATAR_KEY = "GET_AVATAR";
const GET_USER_ADDRESSES_KEY = "GET_USER_ADDRESSES";

export const useGetProfileQuery = () =>
  usePayloadQuery({ queryKey: [GET_PROFILE_KEY], queryFn: () => api.getProfile() });
export const useGetAvatarQuery = () => usePayloadQuery({ queryKey: [GET_AVATAR_KEY], queryFn: api.getAvatar });
export const useGetUserAddressesQuery = () =>
  usePayloadQuery({ queryKey: [GET_USER_ADDRESSES_KEY], queryFn: api.getUserAddresses });
/** For a new address that their list doesn't know yet. */
export const forgetUserAddresses = () => void queryClient.resetQueries({ queryKey: [GET_USER_ADDRESSES_KEY] });
export const useGetDefaultBankingAddressQuery = () =>
  usePayloadQuery({ queryKey: ["GET_DEFAULT_BANKING_ADDRESS"], queryFn: api.getDefaultBankingAddress });
export const useGetKYCTextQuery = () =>
  useQuery({ queryKey: ["GET_KYC_TEXT"], queryFn: api.getKYCText, select: toPayload, staleTime: Infinity });

/** First and last name, or an empty text while the profile is unknown. */
export function useGetFullName(): string {
  const details = useGetProfileQuery().data?.details;
  return [details?.firstName, details?.lastName].filter(Boolean).join(" ").trim();
}

export const useSignUpMutation = () => useMutation({ mutationFn: api.signUp });
export const useSignInMutation = () => useMutation({ mutationFn: api.signIn });
export const useSignInByOtpMutation = () => useMutation({ mutationFn: api.signInByOtp });
export const useVerifyCodeMutation = () => useMutation({ mutationFn: api.verifyCode });
export const useSendCodeMutation = () => useMutation({ mutationFn: api.sendCode });
export const useGetCodeMutation = () => useMutation({ mutationFn: api.getCode });

export const useInitPasswordMutation = () => useMutation({ mutationFn: api.initPassword });
export const useSetPreferencesMutation = () => useMutation({ mutationFn: api.setPreferences });
export const useInquiryAndUpdateMutation = () => useMutation({ mutationFn: api.inquiryAndUpdate });
export const useIdentityVerificationMutation = () => useMutation({ mutationFn: api.identityVerification });
export const useConfirmSignatureMutation = () => useMutation({ mutationFn: api.confirmSignature });
export const useConfirmNationalCardMutation = () => useMutation({ mutationFn: api.confirmNationalCard });
export const useUpdateNationalCardSerialMutation = () => useMutation({ mutationFn: api.updateNationalCardSerial });
export const useConfirmInformationMutation = () => useMutation({ mutationFn: api.confirmInformation });
export const useSetReferralCodeMutation = () => useMutation({ mutationFn: api.setReferralCode });
export const useSkipReferralMutation = () =>
  useMutation({ mutationFn: () => api.setReferralCode({ payload: { referralCode: null } }) });
export const useIgnoreCardStepMutation = () =>
  useMutation({
    mutationFn: api.ignoreCardStep,
    // The app opens where the step says: without this, it would offer the card again until the next sign-in.
    onSuccess: () => useAuthStore.getState().setStep("FINALIZED"),
  });
export const useSyncToCoreMutation = () => useMutation({ mutationFn: api.syncToCore });

/** Puts the profile that a change has answered in place of every cached one. */
async function keepProfile(answer: ApiResponse<UserProfile | null>) {
  const profiles = { queryKey: [GET_PROFILE_KEY] };
  // A read that is still on its way would bring back the old one.
  await queryClient.cancelQueries(profiles);
  if (answer.data.data) queryClient.setQueriesData(profiles, answer);
  else void queryClient.invalidateQueries(profiles);
}

export const useUpdateProfileMutation = () =>
  useMutation({
    mutationFn: api.updateProfile,
    onSuccess: (_answer, { payload }) =>
      patchPayload<UserProfile>([GET_PROFILE_KEY], (profile) => ({ ...profile, ...payload })),
  });
export const useSetToneMutation = () => useMutation({ mutationFn: api.setTone, onSuccess: keepProfile });
export const useSetLayoutMutation = () => useMutation({ mutationFn: api.setLayout, onSuccess: keepProfile });
export const useUpdateAvatarMutation = () =>
  useMutation({
    mutationFn: api.updateAvatar,
    // One after the other: the photo that was picked last must be the one that stays.
    scope: { id: GET_AVATAR_KEY },
    onSuccess: () => void queryClient.invalidateQueries({ queryKey: [GET_AVATAR_KEY] }),
  });

/** The flow's own token has run out: the user starts again, unless they have done so already. */
export function leaveForgetPassword(error: unknown, { headers }: { headers?: Record<string, string> }) {
  const { token, clearSession } = useForgetPasswordStore.getState();
  const isCurrent = headers?.Authorization === forgetPasswordAuthConfig(token).headers.Authorization;
  if (isUnauthorizedError(error) && isCurrent) clearSession();
}

export const useForgetPasswordMutation = () => useMutation({ mutationFn: api.forgetPassword });
export const useForgetPasswordVerifyCodeMutation = () => useMutation({ mutationFn: api.forgetPasswordVerifyCode });
export const useForgetPasswordKycMutation = () =>
  useMutation({ mutationFn: api.forgetPasswordKyc, onError: leaveForgetPassword });

export const useCreateBioTokenMutation = () => useMutation({ mutationFn: api.createBioToken });
export const useBioTokenRevokeMutation = () => useMutation({ mutationFn: api.bioTokenRevoke });

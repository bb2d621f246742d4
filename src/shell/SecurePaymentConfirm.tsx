import { yupResolver } from "@hookform/resolvers/yup";
import { type ComponentProps, type ReactNode, useEffect } from "react";
import { FormProvider, useFormContext } from "react-hook-form";
import { StyleSheet } from "react-native";
import * as yup from "yup";
import { LAST_LOGIN_USER_ID, toUserId, useAuthStore } from "@/core/auth-store";
import { type ConfirmVariant, useConfirmStore } from "@/core/confirm";
import { BiometricError } from "@/core/errors";
import { useSignInMutation } from "@/core/iam/queries";
import type { SignInPayload } from "@/core/iam/types";
import { useWhenPathChanges } from "@/core/place";
import { usePress } from "@/core/press";
import { storage } from "@/core/storage";
import { toastService } from "@/core/toast";
import "@/core/validation";
import { PrimaryButton } from "@/design/controls/Button";
import { useAppForm } from "@/design/controls/form";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import { CredentialFields } from "./CredentialFields";

const schema = yup.object({
  identifier: yup.string().required().max(11).label("شماره همراه/ کد ملی"),
  password: yup.string().required().label("رمز عبور"),
});

function Container({ children }: { children: ReactNode }) {
  const form = useAppForm<SignInPayload>({
    defaultValues: { identifier: "", password: "" },
    resolver: yupResolver(schema),
  });
  const isOpen = useConfirmStore((state) => state.isOpen);
  const { reset } = form;

  useEffect(() => {
    if (isOpen) reset();
  }, [isOpen, reset]);

  return <FormProvider {...form}>{children}</FormProvider>;
}

/** Another customer's password is correct too, but must not release this customer's money. */
async function isSessionUser(userId: string | number | null | undefined): Promise<boolean> {
  const lastUserId = () => storage.getItem(LAST_LOGIN_USER_ID, "session").catch(() => null);
  const expected = useAuthStore.getState().userId ?? (await lastUserId());
  return expected !== null && toUserId(userId) === expected;
}

function Footer({ options, onConfirm, onCancel, onHeightChange }: ComponentProps<ConfirmVariant["Footer"]>) {
  // Over the page that a link has opened it would seem to be about that one, and the password would release a payment.
  useWhenPathChanges(onCancel);
  const { handleSubmit } = useFormContext<SignInPayload>();
  const { mutateAsync, isPending } = useSignInMutation();
  const { onePress } = usePress();

  const submit = handleSubmit(async (payload) => {
    // The answer's token is dropped: the session stays as it was. A failed call leaves the sheet open for another try.
    const answer = await mutateAsync({ payload });
    if (await isSessionUser(answer.data.data?.userId)) onConfirm();
    else toastService.error(new BiometricError().message);
  });

  return (
    <BottomSheetFooter onHeightChange={onHeightChange}>
      <PrimaryButton style={styles.button} isLoading={isPending} onPress={() => onePress(submit)}>
        {options.confirmationText}
      </PrimaryButton>
    </BottomSheetFooter>
  );
}

/** The confirm sheet that lets money go only after the user has signed in once more. */
export const securePaymentConfirmVariant: ConfirmVariant = { Content: CredentialFields, Footer, Container };

const styles = StyleSheet.create({
  button: { width: "100%" },
});

/*
 * Shows the customer's photo and personal data, of which the photo and the e-mail address can be
 * changed. The two are saved apart: a picked photo is sent at once, the address when its button is
 * pressed. The fields wait for the profile query, while the photo has a query of its own and a
 * bundled picture to fall back on. The form around the fields validates the address and tells
 * whether it differs from the saved one, which together decide if the button can be pressed.
 */
import { yupResolver } from "@hookform/resolvers/yup";
import { Stack, useFocusEffect } from "expo-router";
import { useCallback } from "react";
import { FormProvider, useFormContext, useFormState } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import * as yup from "yup";
import {
  useGetAvatarQuery,
  useGetProfileQuery,
  useUpdateAvatarMutation,
  useUpdateProfileMutation,
} from "@/core/iam/queries";
import type { UserProfile } from "@/core/iam/types";
import { usePress } from "@/core/press";
import { PrimaryGradientButton } from "@/design/controls/Button";
import { useAppForm } from "@/design/controls/form";
import { FormInput, type FormInputProps } from "@/design/controls/FormInput";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { useTheme } from "@/design/styles";
import { Padlock } from "@/icons/Padlock";
import { ProfilePhoto } from "./ProfilePhoto";

const schema = yup.object({
  email: yup
    .string()
    .required("آدرس ایمیل وارد نشده است.")
    .matches(/^[^\s@]+@[^\s@]+\.[a-z]{2,}$/i, "ایمیل معتبر نیست"),
});

type EmailForm = yup.InferType<typeof schema>;

/** The customer as the bank knows them; they change their photo and e-mail address here. */
export function Profile() {
  return (
    <>
      <Stack.Screen options={{ headerTitle: "تنظیمات کاربری" }} />
      <ScrollableYStack style={styles.page}>
        <Photo />
        <OnceLoaded query={useGetProfileQuery()}>{(profile) => <Fields profile={profile} />}</OnceLoaded>
      </ScrollableYStack>
    </>
  );
}

function Photo() {
  const stored = useGetAvatarQuery().data?.avatarBase64;
  // The variables of the last mutation outlive its success. With A stored and B picked, B shows
  // while it is being sent and afterwards; on an error the expression falls back to A. The picked
  // uri is both what is sent and what is drawn.
  const { mutate, variables, isError } = useUpdateAvatarMutation();
  // A photo shows as soon as it was picked, and goes again when the bank didn't take it.
  const uri = (!isError && variables?.payload.avatarBase64) || stored;
  return (
    <View style={styles.photo}>
      <ProfilePhoto
        src={uri ? { uri } : require("@/../assets/avatar.png")}
        size={vs(70)}
        onChange={(picked) => mutate({ payload: { avatarBase64: picked.uri } })}
      />
    </View>
  );
}

function Fields({ profile }: { profile: UserProfile }) {
  // The address is empty just until the focus effect below resets the form to the saved one.
  const form = useAppForm<EmailForm>({ defaultValues: { email: "" }, resolver: yupResolver(schema) });
  const { reset } = form;
  // The effect depends on the address, so it also runs when the profile brings a new one while the
  // screen is in focus. That makes the new address the form's default, isDirty turns false and the
  // save button is disabled again.
  const { email, nationalId, phone, gender, details } = profile;
  // What was typed and not saved is gone after a look at another screen.
  useFocusEffect(useCallback(() => reset({ email }), [reset, email]));

  // Without details the whole birth date expression is undefined. Eight digits get slashes,
  // "13700101" becoming "1370/01/01"; a date of another shape is shown as it came.
  return (
    <FormProvider {...form}>
      <Fact name="name" label="نام و نام خانوادگی" value={[details?.firstName, details?.lastName].join(" ")} />
      <Fact name="nationalId" label="کد ملی" value={nationalId} />
      <Fact name="phone" label="شماره همراه" value={phone} endIcon={null} />
      <View style={styles.pair}>
        <View style={styles.half}>
          <Fact
            name="birthDate"
            label="تاریخ تولد"
            value={details?.birthDate.replace(/^(\d{4})(\d\d)(\d\d)$/, "$1/$2/$3")}
          />
        </View>
        <View style={styles.half}>
          <Fact name="gender" label="جنسیت" value={gender === "FEMALE" ? "زن" : "مرد"} />
        </View>
      </View>
      <EmailInput />
    </FormProvider>
  );
}

/** Only the bank can change it. */
function Fact(props: FormInputProps) {
  // The props come last so that a caller can override the defaults; the phone number drops the
  // padlock this way with a null endIcon.
  return <FormInput disabled endIcon={<Padlock color={useTheme().primaryNormal} />} {...props} />;
}

function EmailInput() {
  const { getValues, control } = useFormContext<EmailForm>();
  // Both flags are read during render because react-hook-form tracks just the state that was read.
  // The button sends the address without handleSubmit, so its disabled condition is what holds
  // back an invalid or unchanged one.
  const { isValid, isDirty } = useFormState({ control });
  const { mutateAsync, isPending } = useUpdateProfileMutation();
  const { onePress } = usePress();
  return (
    <FormInput
      name="email"
      label="آدرس ایمیل"
      placeholder="اختیاری"
      inputMode="email"
      autoComplete="email"
      autoCapitalize="none"
      autoCorrect={false}
      enableLtr
      disabled={isPending}
      endIcon={
        <PrimaryGradientButton
          height={vs(28)}
          disabled={!isValid || !isDirty}
          isLoading={isPending}
          // Not the other fields, which hold no values: they would empty the profile that the app has.
          onPress={() => onePress(() => mutateAsync({ payload: { email: getValues("email") } }))}
          style={styles.save}
        >
          ذخیره
        </PrimaryGradientButton>
      }
    />
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingTop: vs(16), paddingHorizontal: PAGE_PX, gap: vs(24) },
  photo: { alignItems: "center" },
  pair: { flexDirection: "row", gap: vs(8) },
  half: { flex: 1 },
  // As wide as its loader.
  save: { minWidth: vs(68) },
});

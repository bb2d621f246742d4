import { Stack } from "expo-router";
import { StyleSheet, View } from "react-native";
import { useAuthStore } from "@/core/auth-store";
import { useGetFullName, useGetProfileQuery, useSyncToCoreMutation } from "@/core/iam/queries";
import { usePress } from "@/core/press";
import { useStepRouter } from "@/core/profile-steps";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { PageTitle } from "@/design/frames/PageTitle";
import { halves, PicturePage } from "@/design/frames/PicturePage";
import { Skeleton } from "@/design/frames/Skeleton";
import { s, vs } from "@/design/scale";
import { Body1, Body2, Heading2 } from "@/design/text";
import { stepAfter } from "./useSendStep";

/** For who has an account at the mother bank under another number: it takes this one over, or the customer gives up. */
export function CheckMobile() {
  const { signIn, signOut } = useAuthStore.getState();
  const profile = useGetProfileQuery();
  const name = useGetFullName() || "کاربر";
  const steps = useStepRouter();
  const { onePress, nextStep } = usePress();
  const { mutateAsync, isPending } = useSyncToCoreMutation();

  const synchronise = async () => {
    const answer = mutateAsync();
    const step = await stepAfter(answer);
    await nextStep(async () => {
      // Where the answer got lost, the session goes on with the token that it has.
      const { token, userId } = (await answer.catch(() => undefined))?.data.data ?? {};
      if (token) await signIn(token, step, { userId });
      steps.replace(step);
    });
  };

  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <PicturePage
        picture="check-mobile"
        style={{ paddingTop: vs(64) }}
        buttons={
          <>
            <SecondaryButton disabled={isPending} onPress={() => void signOut()} style={halves.later}>
              انصراف
            </SecondaryButton>
            <PrimaryButton isLoading={isPending} onPress={() => void onePress(synchronise)} style={halves.goOn}>
              تطبیق شماره همراه
            </PrimaryButton>
          </>
        }
      >
        <PageTitle text={Heading2} style={styles.heading}>
          عدم تطابق شماره همراه با حساب
        </PageTitle>
        {profile.isPending ? (
          <TextSkeleton />
        ) : (
          <Body2>
            {name} گرامی شما با شماره همراه دیگری در بانک کلواز حساب فعال دارید، برای ثبت حساب در تیکسابانک نیاز است که
            این دو شماره همراه منطبق باشند.{"\n"}در صورت تمایل با زدن دکمه <Body1>تطبیق شماره همراه</Body1>، شما
            می‌توانید شماره همراه ثبت شده در حساب بانک کلواز خود را به این شماره تغییر دهید.
          </Body2>
        )}
      </PicturePage>
    </>
  );
}

const TextSkeleton = () => (
  <View style={styles.lines}>
    {["100%", "100%", s(150), "100%", "100%", s(120)].map((width, at) => (
      <View key={at} style={{ width: width as number }}>
        <Skeleton fullWidth height={24} borderRadius={vs(4)} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({ heading: { textAlign: "center" }, lines: { gap: vs(4) } });

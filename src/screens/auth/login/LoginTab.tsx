import { Link } from "expo-router";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { ToggleGroup, ToggleGroupItem } from "@/design/controls/ToggleGroup";
import { PageTitle } from "@/design/frames/PageTitle";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { useKeyboardOpen } from "@/design/keyboard";
import { PAGE_PX, vs } from "@/design/scale";
import { Body2, Heading2 } from "@/design/text";
import { useLoginForm, type LoginFormValues } from "./form";

interface LoginTabProps {
  tab: LoginFormValues["tab"];
  onSubmit: () => void;
  isLoading: boolean;
  /** The fields. */
  children: ReactNode;
}

/** What both ways to sign in have around their fields. */
export function LoginTab({ tab, onSubmit, isLoading, children }: LoginTabProps) {
  const { setValue } = useLoginForm();
  return (
    <View role="form" style={styles.page}>
      <ScrollableYStack style={styles.column}>
        <Tabs value={tab} onValueChange={(chosen) => setValue("tab", chosen)} />
        {children}
      </ScrollableYStack>
      <Footer isLoading={isLoading} onSubmit={onSubmit} />
    </View>
  );
}

interface TabsProps {
  value: LoginFormValues["tab"];
  onValueChange: (value: LoginFormValues["tab"]) => void;
}

/** Gives its room to the fields while the keyboard is open. */
function Tabs({ value, onValueChange }: TabsProps) {
  if (useKeyboardOpen()) return null;
  return (
    <>
      <View style={styles.heading}>
        <PageTitle text={Heading2}>ورود به حساب کاربری</PageTitle>
        <Body2>جهت ورود، اطلاعات خود را وارد کنید.</Body2>
      </View>
      <ToggleGroup aria-label="روش ورود" value={value} onValueChange={onValueChange}>
        <ToggleGroupItem value="otp" leftRadius style={styles.leftHalf}>
          ورود با شماره تلفن
        </ToggleGroupItem>
        <ToggleGroupItem value="username" rightRadius style={styles.rightHalf}>
          ورود با رمز عبور
        </ToggleGroupItem>
      </ToggleGroup>
    </>
  );
}

function Footer({ isLoading, onSubmit }: { isLoading: boolean; onSubmit: () => void }) {
  const isKeyboardOpen = useKeyboardOpen();
  return (
    <ScreenFooter style={styles.footer}>
      <PrimaryButton isLoading={isLoading} onPress={onSubmit}>
        ورود
      </PrimaryButton>
      {isKeyboardOpen ? null : (
        <Link href="/auth/registration" asChild>
          <SecondaryButton>ثبت‌نام در تیکسابانک</SecondaryButton>
        </Link>
      )}
    </ScreenFooter>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: "space-between" },
  column: { paddingHorizontal: PAGE_PX, gap: vs(16) },
  heading: { paddingTop: vs(16), gap: vs(8) },
  leftHalf: { flex: 1 },
  // Items overlap by their line; the last one has no neighbour.
  rightHalf: { flex: 1, marginRight: 0 },
  footer: { gap: vs(16) },
});

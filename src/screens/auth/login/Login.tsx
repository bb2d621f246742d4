/*
 * Shows the login screen: a VPN check that draws nothing, and one of two sign-in forms. The chosen
 * tab lives here and picks the form, while the tab switch itself is passed down as a ready
 * element, so each form places it without knowing what it switches.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { ADTRACE_EVENTS, traceIt } from "@/core/analytics";
import { ToggleGroup, ToggleGroupItem } from "@/design/controls/ToggleGroup";
import { PageTitle } from "@/design/frames/PageTitle";
import { useKeyboardOpen } from "@/design/keyboard";
import { vs } from "@/design/scale";
import { Body2, Heading2 } from "@/design/text";
import { OtpForm } from "./OtpForm";
import { UsernameForm } from "./UsernameForm";
import { VpnConnectedAlert } from "./VpnConnectedAlert";

type Tab = "username" | "otp";

export function Login() {
  const [tab, setTab] = useState<Tab>("username");
  // The two forms are different component types, so changing tabs unmounts one and mounts the
  // other; what was typed into the old form's own state goes with it.
  const Form = tab === "otp" ? OtpForm : UsernameForm;

  useEffect(() => {
    // The empty dependency list ties the view event to mounting, so a change of tab doesn't send
    // it again.
    void traceIt(ADTRACE_EVENTS.tk_login_screen_view);
  }, []);

  return (
    <>
      <VpnConnectedAlert />
      <Form tabs={<Tabs value={tab} onValueChange={setTab} />} />
    </>
  );
}

interface TabsProps {
  value: Tab;
  onValueChange: (value: Tab) => void;
}

/** Gives its room to the fields while the keyboard is open. */
function Tabs({ value, onValueChange }: TabsProps) {
  // Heading and switch both go while typing. The choice survives, since its state is held by the
  // parent.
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

const styles = StyleSheet.create({
  heading: { paddingTop: vs(16), gap: vs(8) },
  leftHalf: { flex: 1 },
  // Items overlap by their line; the last one has no neighbour.
  rightHalf: { flex: 1, marginRight: 0 },
});

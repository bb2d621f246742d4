/*
 * Frames a sign-in form: the tab switch and the caller's fields scroll in a column, and the footer
 * stays below them with the submit button. The caller owns the form state and the request; this
 * frame receives a submit callback and a busy flag.
 */
import { Link } from "expo-router";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { useKeyboardOpen } from "@/design/keyboard";
import { PAGE_PX, vs } from "@/design/scale";

export interface LoginFormProps {
  /** Chooses between the ways to sign in. */
  tabs: ReactNode;
}

interface LoginTabProps extends LoginFormProps {
  onSubmit: () => void;
  /**
   * Reaches the submit button alone; locking the fields while a request runs is left to the
   * caller.
   */
  isLoading: boolean;
  /** The fields. */
  children: ReactNode;
}

/** What both ways to sign in have around their fields. */
export function LoginTab({ tabs, onSubmit, isLoading, children }: LoginTabProps) {
  return (
    <View role="form" style={styles.page}>
      <ScrollableYStack style={styles.column}>
        {tabs}
        {children}
      </ScrollableYStack>
      <Footer isLoading={isLoading} onSubmit={onSubmit} />
    </View>
  );
}

function Footer({ isLoading, onSubmit }: { isLoading: boolean; onSubmit: () => void }) {
  // With the keyboard open the link to registration is dropped to save height, while the submit
  // button stays in reach.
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
  footer: { gap: vs(16) },
});

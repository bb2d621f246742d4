import type { ReactNode } from "react";
import { KeyboardAvoidingView, StyleSheet } from "react-native";

/** Neither phone makes room for its keyboard by itself: the app is drawn up to the screen's edges. */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.screens}>
      {children}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ screens: { flex: 1 } });

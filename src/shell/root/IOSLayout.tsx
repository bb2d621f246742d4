import type { ReactNode } from "react";
import { KeyboardAvoidingView } from "react-native";
import { RootLayoutCore } from "./RootLayoutCore";

export function IOSLayout() {
  return <RootLayoutCore screensWrapper={ScreensKeyboardAvoidingView} />;
}

function ScreensKeyboardAvoidingView({ children }: { children: ReactNode }) {
  return (
    <KeyboardAvoidingView behavior="padding" style={{ flex: 1 }}>
      {children}
    </KeyboardAvoidingView>
  );
}

import type { ReactNode } from "react";
import { Modal } from "react-native";
import { useWhenCovered } from "@/core/place";
import { Toast } from "@/design/frames/Toast";

interface FullScreenProps {
  title?: string;
  /** For the back key; without it the key does nothing. */
  onBack?: () => void;
  children: ReactNode;
}

/** Covers the app, tab bar and system bars included. */
export function FullScreen({ title, onBack, children }: FullScreenProps) {
  useWhenCovered(() => onBack?.());
  return (
    <Modal
      visible
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      aria-label={title}
      onRequestClose={() => onBack?.()}
    >
      {children}
      <Toast />
    </Modal>
  );
}

import { View } from "react-native";
import { DEFAULT_API_ERROR } from "@/core/api/client";
import { RetryErrorState } from "@/design/frames/RetryErrorState";
import { useTheme } from "@/design/styles";

/** What is left to show when the app itself has failed. */
export function ErrorScreen({ onRetry }: { onRetry: () => void }) {
  const { background } = useTheme();
  return (
    <View style={{ flex: 1, justifyContent: "center", backgroundColor: background }}>
      <RetryErrorState message={DEFAULT_API_ERROR} onRetry={onRetry} />
    </View>
  );
}

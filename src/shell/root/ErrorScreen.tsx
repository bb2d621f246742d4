import { useEffect } from "react";
import { View } from "react-native";
import { DEFAULT_API_ERROR } from "@/core/api/client";
import { reportException } from "@/core/crash-reports";
import { queryClient } from "@/core/query-client";
import { SecondaryButton } from "@/design/controls/Button";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body2 } from "@/design/text";

/** What is left to show when the app itself has failed; it needs no picture, and nothing that loads later. */
export function ErrorScreen({ error, onRetry }: { error: Error; onRetry: () => void }) {
  const styles = useStyles();
  useEffect(() => reportException(error), [error]);
  const retry = () => {
    // A cached answer may have broken the screen, and would break it again.
    void queryClient.resetQueries();
    onRetry();
  };
  return (
    <View role="alert" style={styles.page}>
      <Body2>{DEFAULT_API_ERROR}</Body2>
      <SecondaryButton onPress={retry} style={styles.button}>
        تلاش دوباره
      </SecondaryButton>
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  page: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: vs(24),
    paddingHorizontal: PAGE_PX,
    backgroundColor: theme.background,
  },
  button: { width: "50%" },
}));

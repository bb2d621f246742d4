import { StyleSheet, View } from "react-native";
import { getErrorState } from "@/core/api/error-state";
import { type RemoteConfig, useGetConfigsQuery } from "@/core/remote-config";
import { RetryErrorState } from "@/design/frames/RetryErrorState";
import { Skeleton } from "@/design/frames/Skeleton";
import { vs } from "@/design/scale";
import { Body2, Heading2 } from "@/design/text";

interface RegistrationMessageProps {
  name: keyof NonNullable<RemoteConfig["registration"]>;
  /** Below the heading. */
  headingMb?: number;
}

/** What the bank tells applicants whom it keeps waiting. */
export function RegistrationMessage({ name, headingMb = 0 }: RegistrationMessageProps) {
  const configs = useGetConfigsQuery();
  const message = configs.data?.registration?.[name];
  if (configs.isLoading) return <RegistrationMessageSkeleton headingMb={headingMb} />;
  if (!message?.text) {
    const { errorMessage } = getErrorState(configs);
    const retry = () => void configs.refetch();
    return <RetryErrorState compact message={errorMessage} isRetrying={configs.isFetching} onRetry={retry} />;
  }
  return (
    <View style={styles.message}>
      <Heading2 isHeading style={[styles.centered, { marginBottom: headingMb }]}>
        {message.title}
      </Heading2>
      <Body2 style={styles.centered}>{message.text}</Body2>
    </View>
  );
}

export function RegistrationMessageSkeleton({ headingMb = 0 }: Pick<RegistrationMessageProps, "headingMb">) {
  return (
    <View style={styles.message}>
      <Skeleton width={168} height={20} borderRadius={vs(4)} style={[styles.bar, { marginBottom: headingMb }]} />
      <Skeleton fullWidth height={24} borderRadius={vs(4)} />
      <Skeleton fullWidth height={24} borderRadius={vs(4)} />
    </View>
  );
}

const styles = StyleSheet.create({
  message: { alignSelf: "stretch", gap: vs(8) },
  centered: { textAlign: "center" },
  bar: { alignSelf: "center" },
});

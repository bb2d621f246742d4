import { StyleSheet, View } from "react-native";
import { type RemoteConfig, useGetConfigsQuery } from "@/core/remote-config";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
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
  return (
    <OnceLoaded query={useGetConfigsQuery()} loader={<RegistrationMessageSkeleton headingMb={headingMb} />}>
      {({ registration }) => (
        <View style={styles.message}>
          <Heading2 role="heading" style={[styles.centered, { marginBottom: headingMb }]}>
            {registration?.[name]?.title}
          </Heading2>
          <Body2 style={styles.centered}>{registration?.[name]?.text}</Body2>
        </View>
      )}
    </OnceLoaded>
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

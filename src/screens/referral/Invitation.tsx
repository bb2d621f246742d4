import { Pressable, View } from "react-native";
import { IS_WEB } from "@/core/platform";
import { copyToClipboard } from "@/core/service-actions";
import { shareText } from "@/core/share";
import { PrimaryContainer, PrimaryGradientButton } from "@/design/controls/Button";
import { FormInputLabel, FormInputLabelSkeleton, FormInputSkeleton } from "@/design/controls/FormInput";
import { Skeleton } from "@/design/frames/Skeleton";
import { vs } from "@/design/scale";
import { createStyles, textAtLeft, useTheme } from "@/design/styles";
import { Body, Body2Semibold, Caption } from "@/design/text";
import { CopySheets } from "@/icons/CopySheets";
import { Link } from "@/icons/Link";
import type { ReferralCodeRecord } from "./api";

/** The customer's code and link; their outlines while they load. */
export function Invitation({ code }: { code?: ReferralCodeRecord }) {
  const styles = useStyles();
  const theme = useTheme();
  return (
    <View style={styles.blocks}>
      <PrimaryContainer style={styles.code}>
        <Body>کد دعوت شما</Body>
        {code ? (
          <Pressable
            role="button"
            aria-label={`کپی کد دعوت ${code.refCode}`}
            onPress={() => void copyToClipboard(code.refCode)}
            style={styles.copyCode}
          >
            <Body2Semibold>{code.refCode}</Body2Semibold>
            <CopySheets color={theme.primaryNormal} />
          </Pressable>
        ) : (
          <Skeleton width={120} height={24} />
        )}
      </PrimaryContainer>
      {code ? (
        <View style={styles.field}>
          <FormInputLabel>دعوت با لینک</FormInputLabel>
          <InvitationLink {...code} />
        </View>
      ) : (
        <View style={styles.field}>
          <FormInputLabelSkeleton />
          <FormInputSkeleton />
        </View>
      )}
    </View>
  );
}

/** Shows the link; what is copied and shared is the whole invitation. */
function InvitationLink({ url, referralMessage }: ReferralCodeRecord) {
  const styles = useStyles();
  const theme = useTheme();
  // Closing the system's share sheet is no failure.
  const share = () => void shareText({ title: "لینک دعوت", text: referralMessage }).catch(() => undefined);
  return (
    <View style={styles.link}>
      <View style={styles.address}>
        <Link />
        <Caption color="$secondary700" style={styles.url}>
          {url}
        </Caption>
      </View>
      <View style={styles.buttons}>
        {IS_WEB ? null : (
          <PrimaryGradientButton height={vs(36)} onPress={share}>
            اشتراک‌گذاری
          </PrimaryGradientButton>
        )}
        <PrimaryGradientButton
          height={vs(36)}
          aria-label="کپی دعوت‌نامه"
          onPress={() => void copyToClipboard(referralMessage)}
        >
          <CopySheets size={vs(16)} color={theme.white} />
        </PrimaryGradientButton>
      </View>
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  blocks: { gap: vs(16) },
  code: { alignItems: "center", gap: vs(4) },
  copyCode: { flexDirection: "row", alignItems: "center", gap: vs(8), minHeight: vs(24) },
  field: { gap: vs(2) },
  link: {
    flexDirection: "row",
    alignItems: "center",
    gap: vs(8),
    minHeight: vs(50),
    paddingVertical: vs(6),
    paddingHorizontal: vs(12),
    borderWidth: 1,
    borderRadius: vs(10),
    borderColor: theme.secondary800,
    backgroundColor: theme.secondary1000,
  },
  address: { flex: 1, minWidth: 0, flexDirection: "row", alignItems: "center", gap: vs(8) },
  // A browser would let an address that is one long word leave the row.
  url: { flex: 1, minWidth: 0, writingDirection: "ltr", ...textAtLeft },
  buttons: { flexDirection: "row", gap: vs(8) },
}));

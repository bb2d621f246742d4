import { Pressable, View } from "react-native";
import { usePress } from "@/core/press";
import { IconButton } from "@/design/controls/Button";
import { Avatar } from "@/design/frames/Avatar";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { Row } from "@/design/frames/Row";
import { TemplatedText } from "@/design/frames/TemplatedText";
import { vs } from "@/design/scale";
import { createStyles, textAtLeft } from "@/design/styles";
import { Body1, Body4 } from "@/design/text";
import { ConfigIcon } from "@/icons/ConfigIcon";
import { useServices } from "@/shell/services/useServices";
import type { ClubMissionRecord } from "./api";

const statusColors = new Map<string | undefined, string>([
  ["COMPLETED", "$success"],
  ["COMING_SOON", "$warning"],
  ["EXPIRED", "$error"],
  ["PENDING", "$warning"],
]);

/** A task of the club; a press leads to where it is done. */
export function MissionRow({ mission }: { mission: ClubMissionRecord }) {
  const styles = useStyles();
  const { getLinkAction } = useServices();
  const { title, subtitle, iconUrl, leading, reward, descriptions = [], footers = [], status, action } = mission;
  const open = action && getLinkAction({ ...action, actionType: action.type });
  const { onePress, isRunning } = usePress();

  return (
    <Pressable
      role={open ? "button" : undefined}
      aria-busy={isRunning}
      disabled={!open || isRunning}
      onPress={() => void onePress(() => open?.())}
      style={[styles.card, open && styles.pressable, isRunning && styles.busy]}
    >
      <Row
        iconLead={iconUrl ? <Avatar uri={iconUrl} /> : undefined}
        button={
          isRunning ? (
            <AnimatedLoader mode="dark" />
          ) : leading ? (
            <IconButton>
              <ConfigIcon nameOrUrl={leading} color={statusColors.get(status) ?? "$B400"} />
            </IconButton>
          ) : undefined
        }
      >
        <View style={styles.texts}>
          <Body1 numberOfLines={1}>{title}</Body1>
          {subtitle ? <Body4 numberOfLines={1}>{subtitle}</Body4> : null}
          {reward ? <TemplatedText {...reward} color="$textColorLight" numberOfLines={1} /> : null}
          {descriptions.map((description, at) => (
            <Body4 key={at}>{description}</Body4>
          ))}
        </View>
      </Row>
      {footers.length > 0 ? (
        <View>
          {footers.map((footer, at) => (
            <Body4 key={at} color="$textColorLight" style={textAtLeft}>
              {footer}
            </Body4>
          ))}
        </View>
      ) : null}
    </Pressable>
  );
}

const useStyles = createStyles((theme) => ({
  card: { padding: vs(8), borderWidth: 1, borderColor: theme.B800, borderRadius: vs(12), cursor: "auto" },
  pressable: { cursor: "pointer" },
  busy: { opacity: 0.7 },
  texts: { paddingHorizontal: vs(8) },
}));

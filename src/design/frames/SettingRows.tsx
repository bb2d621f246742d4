import type { ReactNode } from "react";
import { View } from "react-native";
import { Switch } from "@/design/controls/Switch";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Body4 } from "@/design/text";
import { ChevronLeft } from "@/icons/ChevronLeft";
import { AnimatedLoader } from "./Loaders";
import { Row, type RowProps } from "./Row";

interface SettingRowProps {
  label: string;
  /** A further line. */
  description?: string;
  /** A loader stands in place of the row's end, and presses do nothing. */
  isLoading?: boolean;
  borderBottom?: boolean;
}

interface SecondarySwitchProps extends SettingRowProps {
  checked: boolean;
  /** Is called without the new value: the owner turns its own one over. */
  onCheckedChange: () => void;
}

/** A setting that is on or off; the whole row is the switch. */
export function SecondarySwitch({ checked, onCheckedChange, ...row }: SecondarySwitchProps) {
  return (
    <SettingRow
      {...row}
      role="switch"
      aria-checked={checked}
      onPress={onCheckedChange}
      end={<Switch value={checked} />}
    />
  );
}

interface SecondaryLinkProps extends SettingRowProps {
  /** What is set now. */
  value?: string;
  onPress: () => void;
}

/** A setting that opens something to choose in. */
export function SecondaryLink(props: SecondaryLinkProps) {
  return <SettingRow {...props} end={<ChevronLeft color="$B400" />} />;
}

interface FrameProps extends SettingRowProps, Pick<RowProps, "role" | "aria-checked" | "onPress"> {
  value?: string;
  end: ReactNode;
}

function SettingRow({ label, value, description, isLoading = false, borderBottom = false, end, ...row }: FrameProps) {
  const styles = useStyles();
  return (
    <View style={styles.frame}>
      <Row
        {...row}
        aria-busy={isLoading}
        disabled={isLoading}
        style={styles.row}
        button={isLoading ? <AnimatedLoader mode="dark" /> : end}
      >
        <Body1>{label}</Body1>
        {value ? <Body4 color="$textColorLight">{value}</Body4> : null}
        {description ? <Body4 color="$textColorLight">{description}</Body4> : null}
      </Row>
      {borderBottom ? <View style={styles.line} /> : null}
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  frame: { paddingHorizontal: PAGE_PX },
  row: { paddingVertical: vs(8) },
  line: { height: 1, backgroundColor: theme.B800 },
}));

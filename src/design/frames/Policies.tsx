import type { ReactNode } from "react";
import { View, type ViewProps } from "react-native";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body2, Heading2 } from "@/design/text";
import { Row } from "./Row";

interface PoliciesProps extends ViewProps {
  /** Sent by the server: what is no list counts as an empty one. */
  rules?: readonly { title?: string; description?: string }[] | null;
  /** Another bullet before each rule. */
  icon?: ReactNode;
}

/** A list of rules or introductory points. */
export function Policies({ rules, icon, style, ...props }: PoliciesProps) {
  const styles = useStyles();
  const list = Array.isArray(rules) ? rules : [];
  const hasBullets = list.length > 1;
  return (
    <View {...props} style={[styles.list, style]}>
      {list.map(({ title, description }, index) => (
        <Row
          key={index}
          iconLead={hasBullets && (icon ?? <PolicyIcon />)}
          style={[styles.rule, hasBullets && styles.besideBullet]}
        >
          <View style={styles.texts}>
            {title ? (
              <Heading2 isHeading style={styles.title}>
                {title}
              </Heading2>
            ) : null}
            {description ? <Body2>{description}</Body2> : null}
          </View>
        </Row>
      ))}
    </View>
  );
}

function PolicyIcon() {
  const styles = useStyles();
  return (
    <View style={styles.bullet}>
      <View style={styles.dot} />
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  list: { flexGrow: 1, flexShrink: 1, gap: vs(8) },
  rule: { paddingStart: vs(16), paddingVertical: vs(8) },
  besideBullet: { paddingStart: vs(4) },
  texts: { gap: vs(8) },
  title: { textAlign: "center" },
  bullet: { width: vs(24), height: vs(24), alignItems: "center", justifyContent: "center" },
  dot: { width: vs(8), height: vs(8), backgroundColor: theme.C700, borderRadius: vs(4) },
}));

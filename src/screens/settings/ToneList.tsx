/*
 * Lists the tones one below the other, with illustration, radio button and description. The whole
 * entry can be tapped, text included; the choice itself lives in the parent, which gets the id and
 * passes it back as the value.
 */
import { Fragment } from "react";
import { Pressable, View } from "react-native";
import type { ProfileToneEnum } from "@/core/iam/types";
import { Radiobutton } from "@/design/controls/Radiobutton";
import { Row } from "@/design/frames/Row";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Body4 } from "@/design/text";
import { TONE_ITEMS } from "./preferences";

interface ToneListProps {
  /**
   * Without a value no entry is checked; unlike the theme list, this one has no fallback to the
   * first.
   */
  value?: ProfileToneEnum;
  onChange: (tone: ProfileToneEnum) => void;
}

export function ToneList({ value, onChange }: ToneListProps) {
  const styles = useStyles();
  // The image is renamed with a capital letter because JSX takes a lowercase tag for a built-in
  // element. Separators stand before the second entry and later ones, so none precedes the first.
  return (
    <View role="radiogroup" aria-label="لحن">
      {TONE_ITEMS.map(({ id, title, description, image: Illustration }, at) => (
        <Fragment key={id}>
          {at > 0 ? <View style={styles.separator} /> : null}
          <Pressable role="radio" aria-checked={id === value} onPress={() => onChange(id)}>
            <Row
              iconLead={<Illustration color="$primary" />}
              button={<Radiobutton checked={id === value} />}
              style={styles.row}
            >
              <Body1>{title}</Body1>
            </Row>
            <Body4 color="$textColorLight" style={styles.description}>
              {description}
            </Body4>
          </Pressable>
        </Fragment>
      ))}
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  row: { paddingHorizontal: vs(8) },
  description: { paddingHorizontal: vs(56) },
  separator: { height: 1, marginTop: vs(16), marginBottom: vs(8), backgroundColor: theme.B800 },
}));

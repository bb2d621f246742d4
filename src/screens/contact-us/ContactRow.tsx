/*
 * Draws one contact as a pressable row with an icon, its texts and at most one button at the end.
 * The item's action is normalized first and decides whether the row can be pressed and how its
 * icon is read aloud. What the item offers for copying and sharing decides the button: a direct
 * deed when there is one offer, or a call to onMore when there are two, which leaves the choice to
 * the parent.
 */
import { View } from "react-native";
import { normalizeConfigAction, runConfigAction } from "@/core/config-rows";
import type { ContactUsItem } from "@/core/remote-config";
import { IconButton } from "@/design/controls/Button";
import { Row } from "@/design/frames/Row";
import { vs } from "@/design/scale";
import { createStyles, directionOf } from "@/design/styles";
import { Body1, Body4 } from "@/design/text";
import { ConfigIcon } from "@/icons/ConfigIcon";
import { Copy } from "@/icons/Copy";
import { MoreVertical } from "@/icons/MoreVertical";
import { Share } from "@/icons/Share";
import { copyContact, offersOf, shareContact } from "./share-contact";

interface ContactRowProps {
  item: ContactUsItem;
  isLast: boolean;
  /** The customer has to choose between sharing and copying. */
  onMore: () => void;
}

export function ContactRow({ item, isLast, onMore }: ContactRowProps) {
  const styles = useStyles();
  const { title, value, description, icon } = item;
  const action = normalizeConfigAction(item.action);
  // Stays undefined without an action, so neither Row gets a press handler. Both Rows take the
  // same one, which lets the padding around the texts respond like the texts themselves.
  const press = action && (() => runConfigAction(action));
  // The part before the first colon is the key: "tel:021" gives "tel" and finds its words. Other
  // kinds of address, or no action, find nothing, and the icon then gets neither role nor label.
  const deed = deeds.get(action?.url.split(":")[0]);
  return (
    <View>
      <Row isBackdrop onPress={press} button={trailingButton(item, onMore)} style={styles.row}>
        <Row
          onPress={press}
          iconLead={
            <View role={deed ? "img" : undefined} aria-label={deed}>
              <ConfigIcon nameOrUrl={icon} />
            </View>
          }
        >
          <Body1>{title}</Body1>
          {value ? (
            <Body4 color="$textColorLight" style={[styles.value, directionOf(value)]}>
              {value}
            </Body4>
          ) : null}
          {description ? <Body4 color="$textColorLight">{description}</Body4> : null}
        </Row>
      </Row>
      <View style={[styles.divider, isLast && styles.hidden]} />
    </View>
  );
}

/** What a press does, by the kind of the address; the picture tells it to the eye. */
const deeds = new Map<string | undefined, string>([
  ["tel", "تماس با"],
  ["mailto", "ارسال ایمیل به"],
]);

function trailingButton(item: ContactUsItem, onMore: () => void) {
  const { copy, share } = offersOf(item);
  // With nothing to offer, the Row is given no button at all.
  if (!copy && !share) return undefined;
  // An item with copyable set, a value and no shareValue can only be copied and gets the copy
  // button. Add a shareValue and both offers hold, so the button opens the choice instead. The
  // title is appended to the label below, which tells the buttons of different rows apart.
  const [label, Icon, onPress] =
    copy && share
      ? (["موارد بیشتر", MoreVertical, onMore] as const)
      : share
        ? (["اشتراک‌گذاری", Share, () => void shareContact(item)] as const)
        : (["کپی کردن", Copy, () => void copyContact(item)] as const);
  return (
    <IconButton aria-label={`${label}، ${item.title}`} onPress={onPress}>
      <Icon />
    </IconButton>
  );
}

/**
 * The last divider is made transparent rather than left out, so the last row keeps the same height
 * as the others.
 */
const useStyles = createStyles((theme) => ({
  row: { paddingVertical: vs(12), paddingHorizontal: vs(4) },
  value: { alignSelf: "flex-start" },
  divider: { height: 1, marginRight: vs(48), marginLeft: vs(16), backgroundColor: theme.B800 },
  hidden: { backgroundColor: "transparent" },
}));

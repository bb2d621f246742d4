/*
 * Turns the type of a receipt into a round sign with an icon, a colour and, where needed, a spoken
 * name. Without a type it stays empty and has no name.
 */
import { Avatar } from "@/design/frames/Avatar";
import { createStyles } from "@/design/styles";
import { ArrowDown } from "@/icons/ArrowDown";
import { ArrowUp } from "@/icons/ArrowUp";
import { Information } from "@/icons/Information";
import type { ArchiveTypeEnum } from "./api";

/**
 * This table and `names` are indexed by the type, so a new type needs an entry in both.
 */
const icons = {
  DEPOSIT: ArrowDown,
  WITHDRAWAL: ArrowUp,
  DEPOSIT_REGISTERED: ArrowDown,
  WITHDRAWAL_REGISTERED: ArrowUp,
  NOTIFIED: Information,
};

const names = {
  DEPOSIT: "واریز",
  WITHDRAWAL: "برداشت",
  DEPOSIT_REGISTERED: "ثبت واریز",
  WITHDRAWAL_REGISTERED: "ثبت برداشت",
  NOTIFIED: "اطلاع‌رسانی",
};

interface TypeAvatarProps {
  type?: ArchiveTypeEnum;
  /** The text beside it; what that begins with needn't be heard twice. */
  title: string;
}

/** Which way the money went; only what has come in is green. */
export function TypeAvatar({ type, title }: TypeAvatarProps) {
  const styles = useStyles();
  // With type DEPOSIT and a title that begins with "واریز" the name is dropped, and with it the
  // image role; any other title keeps both.
  const name = type && !title.startsWith(names[type]) ? names[type] : undefined;
  // A deposit that is merely registered gets the same arrow but not the green.
  const isIn = type === "DEPOSIT";
  const Icon = type && icons[type];
  return (
    <Avatar
      role={name ? "img" : undefined}
      aria-label={name}
      style={isIn ? styles.in : styles.other}
      defaultIcon={Icon ? <Icon color={isIn ? "$success" : "$B600"} /> : null}
    />
  );
}

const useStyles = createStyles((theme) => ({
  in: { backgroundColor: theme.G900 },
  other: { backgroundColor: theme.B900 },
}));

import { type Href, router } from "expo-router";
import type { ComponentType } from "react";
import { View } from "react-native";
import { Row } from "@/design/frames/Row";
import { vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Body4 } from "@/design/text";
import { Card } from "@/icons/Card";
import { CardDelivery } from "@/icons/CardDelivery";
import { ChevronLeft } from "@/icons/ChevronLeft";
import type { IconProps } from "@/icons/icon";
import { OTP } from "@/icons/OTP";
import type { ClientCardPageEnum } from "./api";

interface Prompt {
  icon: ComponentType<IconProps>;
  title: string;
  description: string;
  route: Href;
}

const prompts = new Map<string, Prompt>([
  [
    "ACTIVATE_CARD",
    {
      icon: OTP,
      title: "فعال‌سازی کارت و رمز پویا",
      description: "از کارت خود آنلاین استفاده کنید.",
      route: "/issue-card/activate",
    },
  ],
  [
    "REQUEST_DELIVERY",
    {
      icon: CardDelivery,
      title: "درخواست تحویل کارت",
      description: "کارت خود را درب منزل تحویل بگیرید.",
      route: "/issue-card/shipment",
    },
  ],
  [
    "TRACK_DELIVERY",
    { icon: CardDelivery, title: "پیگیری ارسال کارت", description: "آماده‌سازی", route: "/cards/tracking" },
  ],
  ["NO_CARD", { icon: Card, title: "درخواست کارت", description: "کارت خود را سفارش دهید.", route: "/issue-card" }],
]);

interface CardStatusBoxProps {
  step: ClientCardPageEnum | "NO_CARD" | undefined;
  /** "light" on a coloured header. */
  variant?: "light" | "default";
}

/** Leads to the card's next step; a step without one draws nothing. */
export function CardStatusBox({ step, variant = "default" }: CardStatusBoxProps) {
  const styles = useStyles();
  const prompt = prompts.get(step ?? "");
  if (!prompt) return null;

  const { icon: Icon, title, description, route } = prompt;
  const isLight = variant === "light";
  const white = isLight ? "$white" : undefined;
  return (
    <Row
      onPress={() => router.navigate(route)}
      iconLead={<Icon color={white ?? "$primary"} />}
      button={<ChevronLeft color={white} />}
      style={[styles.box, isLight ? styles.light : styles.filled]}
    >
      <View>
        <Body1 color={white}>{title}</Body1>
        <Body4 color={isLight ? "$C800" : undefined}>{description}</Body4>
      </View>
    </Row>
  );
}

const useStyles = createStyles((theme) => ({
  box: { paddingVertical: vs(8) },
  light: { borderWidth: 1, borderColor: theme.lightAlpha30 },
  filled: { backgroundColor: theme.C900 },
}));

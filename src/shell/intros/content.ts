import type { ConfigIntro, PolicyRule, RemoteConfig } from "@/core/remote-config";
import { ASSET_PREFIX } from "@/core/settings";
import type { IntroKey } from "./seen";

interface IntroContent {
  imageUrl?: string;
  title?: string;
  policies?: PolicyRule[];
}

const picture = (path: string) => `${ASSET_PREFIX}/icons/${path}.svg`;

const fromConfig = (intro?: ConfigIntro): IntroContent => ({ ...intro, policies: intro?.sections });

/** What an intro shows; the configuration may lack its part of it. */
export function getIntroContent(key: IntroKey, config: RemoteConfig = {}): IntroContent {
  switch (key) {
    case "smart_transfer":
      return {
        imageUrl: picture("services/smarttransfer"),
        title: "انتقال هوشمند",
        policies: config.smartTransfer?.intro,
      };
    case "kart_be_chand":
      return { imageUrl: picture("pages/card-to"), title: "کارت به چند", policies: config.tiksaTransfer?.rules };
    case "buying_gold":
      return { imageUrl: picture("services/buying_gold"), title: "تیکسا گلد", policies: config.gold?.intro };
    case "buying_silver":
      return {
        imageUrl: picture("pages/digital-silver-investment"),
        title: "تیکسا سیلور",
        policies: config.silver?.intro,
      };
    case "profit_on_balance":
      return { imageUrl: picture("pages/fund-intro"), title: "ورساک", policies: config.investment?.intro };
    case "prediction":
      return { imageUrl: picture("services/prediction"), title: "پیش‌بینی", policies: config.prediction?.intro };
    case "physical_delivery_gold":
      return fromConfig(config.physicalDelivery?.gold?.intro);
    case "physical_delivery_silver":
      return fromConfig(config.physicalDelivery?.silver?.intro);
    case "referral":
      return fromConfig(config.referral?.intro);
    case "ISSUE_VIP_CARD":
      return fromConfig(config.card?.vipCard?.intro);
    case "credit":
      return { imageUrl: config.credit?.intro?.imageUrl };
  }
}

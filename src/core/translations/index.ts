import { createInstance } from "i18next";
import { initReactI18next } from "react-i18next";
import type { ProfileToneEnum } from "@/core/iam/types";
import formal from "./formal.json";

/** The tones are the languages; what the friendly one doesn't say in its own way, it says formally. */
const resources = {
  FORMAL: formal,
  FRIENDLY: { openAccount: { index: formal.openAccount.index } },
} satisfies Record<ProfileToneEnum, object>;

/** Texts that several screens share, by namespace and path: `t("common:buttons.later")`. */
const translations = createInstance();

void translations.use(initReactI18next).init({
  resources,
  lng: "FORMAL" satisfies ProfileToneEnum,
  fallbackLng: "FORMAL" satisfies ProfileToneEnum,
  ns: Object.keys(formal),
  defaultNS: "common",
  interpolation: { escapeValue: false },
  initAsync: false,
});

// Components take it from here, so that the texts come along with the first screen that shows one.
export { useTranslation } from "react-i18next";
export default translations;

import { lazy, type ReactElement } from "react";

const Accordion = lazy(() => import("./accordion"));
const Alerts = lazy(() => import("./alerts"));
const Amounts = lazy(() => import("./amounts"));
const Buttons = lazy(() => import("./buttons"));
const Chips = lazy(() => import("./chips"));
const Codes = lazy(() => import("./codes"));
const ConfigRows = lazy(() => import("./config-rows"));
const Dates = lazy(() => import("./dates"));
const Favorites = lazy(() => import("./favorites"));
const Fields = lazy(() => import("./fields"));
const Icons = lazy(() => import("./icons"));
const Receipt = lazy(() => import("./receipt"));
const Rows = lazy(() => import("./rows"));
const SecurePayment = lazy(() => import("./secure-payment"));
const Selection = lazy(() => import("./selection"));
const Services = lazy(() => import("./services"));
const SheetScreen = lazy(() => import("./sheet-screen"));
const Sheets = lazy(() => import("./sheets"));
const Text = lazy(() => import("./text"));
const Toasts = lazy(() => import("./toasts"));

/** Each section shows one family of components in its states, at /gallery/<name>. */
export const sections = new Map<string, ReactElement>([
  ["accordion", <Accordion key="accordion" />],
  ["alerts", <Alerts key="alerts" />],
  ["amounts", <Amounts key="amounts" />],
  ["buttons", <Buttons key="buttons" />],
  ["chips", <Chips key="chips" />],
  ["codes", <Codes key="codes" />],
  ["config-rows", <ConfigRows key="config-rows" />],
  ["dates", <Dates key="dates" />],
  ["favorites", <Favorites key="favorites" />],
  ["fields", <Fields key="fields" />],
  ["icons", <Icons key="icons" />],
  ["receipt", <Receipt key="receipt" />],
  ["rows", <Rows key="rows" />],
  ["secure-payment", <SecurePayment key="secure-payment" />],
  ["selection", <Selection key="selection" />],
  ["services", <Services key="services" />],
  ["sheet-screen", <SheetScreen key="sheet-screen" />],
  ["sheets", <Sheets key="sheets" />],
  ["text", <Text key="text" />],
  ["toasts", <Toasts key="toasts" />],
]);

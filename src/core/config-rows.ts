import {
  asNumber,
  asOptionalString,
  asString,
  isRecord,
  oneOf,
  parseArray,
  type Read,
  recordOf,
} from "./format/records";
import { openAppPath } from "./links";
import { executeServiceAction, type ServiceAction } from "./service-actions";
import { asActionType } from "./service-layout";

/*
 * Rows, parts and hints as the server describes them. What is malformed is left out, so that a screen shows
 * everything that is valid and nothing else.
 */

const asTextVariant = oneOf("Heading1", "Heading2", "Body1", "Body2", "Body3", "Body4", "Caption");

type ConfigTextVariant = Read<typeof asTextVariant>;

/** `color` names a colour of the theme, `icon` an icon of the app or the address of an image. */
export type ConfigRowPartModel = { action?: ServiceAction } & (
  | { type: "text"; text: string; variant?: ConfigTextVariant; color?: string }
  | { type: "icon" | "avatar"; icon: string; size: number; color?: string }
  | { type: "chip"; text: string; variant: "filled" | "outline"; selected: boolean; icon?: string }
  | { type: "textButton"; text: string; color?: string }
);

export interface ConfigRowModel {
  label: ConfigRowPartModel[];
  value: ConfigRowPartModel[];
  action?: ServiceAction;
}

export const normalizeHint = recordOf(
  { text: asOptionalString, icon: asOptionalString, color: oneOf("info", "warning", "success", "danger") },
  "text",
);

export type ConfigHint = Read<typeof normalizeHint>;

export const normalizeConfigAction = recordOf({ actionType: asActionType, url: asOptionalString }, "actionType", "url");

export function normalizeRowPart(value: unknown): ConfigRowPartModel | undefined {
  if (!isRecord(value)) return undefined;
  const action = normalizeConfigAction(value.action);
  const color = asOptionalString(value.color);
  const icon = asOptionalString(value.icon);
  // Only plain text may come as a number.
  const text = value.type === "text" ? asString(value.text) : asOptionalString(value.text);

  switch (value.type) {
    case "text":
      return text ? { type: "text", text, variant: asTextVariant(value.variant), color, action } : undefined;
    case "icon":
    case "avatar":
      return icon ? { type: value.type, icon, size: asNumber(value.size, 16), color, action } : undefined;
    case "chip": {
      const variant = value.variant === "filled" ? "filled" : "outline";
      return text ? { type: "chip", text, variant, selected: value.selected === true, icon, action } : undefined;
    }
    case "textButton":
      return text ? { type: "textButton", text, color, action } : undefined;
    default:
      return undefined;
  }
}

export function normalizeRowParts(value: unknown): ConfigRowPartModel[] {
  return parseArray(value, normalizeRowPart);
}

export function normalizeRow(value: unknown): ConfigRowModel | undefined {
  if (!isRecord(value)) return undefined;
  const label = normalizeRowParts(value.label);
  const parts = normalizeRowParts(value.value);
  if (label.length === 0 && parts.length === 0) return undefined;
  return { label, value: parts, action: normalizeConfigAction(value.action) };
}

/** Then it can't be one stop of a phone's screen reader: an iPhone's finds no button in there. */
export const holdsButtons = ({ label, value }: ConfigRowModel) => [...label, ...value].some(({ action }) => action);

export function normalizeRows(value: unknown): ConfigRowModel[] {
  return parseArray(value, normalizeRow);
}

/** Performs the action of a row or a part; in rows the merchant's key travels as the address. */
export function runConfigAction(action: ServiceAction | undefined): void {
  if (!action?.url) return;
  const { actionType, url } = action;
  if (actionType === "IN_APP") {
    openAppPath(url);
  } else {
    // The API client has already told the user of a failure.
    executeServiceAction({ actionType, url, name: url }).catch(() => undefined);
  }
}

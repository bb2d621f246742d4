import { addPanSpaces, sanitizeNumbers, toLatinDigits } from "@/core/format/numbers";

export type DestinationType = "card" | "sheba" | "account";

/** A card, an IBAN or an account, in the form in which it is sent. */
export interface ParsedDestination {
  type: DestinationType;
  value: string;
}

/** One kind of destination in the server's pattern; the one that stands first wins. */
export interface PatternBranch {
  name: string;
  source: string;
  priority: number;
}

/** Takes `(?<card>…)|(?<sheba>…)|(?<account>…)` apart. */
export function parseNamedGroupBranches(pattern: string): PatternBranch[] {
  const branches: PatternBranch[] = [];
  const opening = /\(\?<([^=!>][^>]*)>/g;
  for (let match = opening.exec(pattern); match; match = opening.exec(pattern)) {
    const end = findClosingParenthesis(pattern, opening.lastIndex);
    if (end < 0) break;
    const source = pattern.slice(opening.lastIndex, end);
    branches.push({ name: match[1] ?? "", source, priority: branches.length });
    opening.lastIndex = end + 1;
  }
  return branches;
}

function findClosingParenthesis(pattern: string, from: number): number {
  let depth = 0;
  for (let at = from; at < pattern.length; at++) {
    if (pattern[at] === "(") depth++;
    else if (pattern[at] === ")" && depth-- === 0) return at;
  }
  return -1;
}

const isWhole = ({ source }: PatternBranch, text: string) => new RegExp(`^(?:${source})$`, "i").test(text);

const toValue = new Map<string, (text: string) => string>([
  ["card", sanitizeNumbers],
  [
    "sheba",
    (text) => {
      const bare = text.replaceAll(/[\s-]/g, "").toUpperCase();
      return bare.startsWith("IR") ? bare : `IR${sanitizeNumbers(bare)}`;
    },
  ],
  ["account", (text) => text.trim()],
]);

function toDestination({ name }: PatternBranch, text: string): ParsedDestination | undefined {
  const value = toValue.get(name)?.(text);
  return value ? { type: name as DestinationType, value } : undefined;
}

/** The destination somewhere in a text, such as a message. */
export function extractDestination(text: string, pattern: string | undefined): ParsedDestination | undefined {
  const branches = parseNamedGroupBranches(pattern ?? "");
  if (branches.length === 0) return undefined;
  let best: { branch: PatternBranch; text: string } | undefined;
  try {
    const anywhere = new RegExp(branches.map(({ source }) => `(?:${source})`).join("|"), "gi");
    for (const [found] of toLatinDigits(text).matchAll(anywhere)) {
      const branch = found && branches.find((one) => isWhole(one, found));
      if (branch && branch.priority < (best?.branch.priority ?? Infinity)) best = { branch, text: found };
    }
  } catch {
    // The server's pattern is no regular expression of this engine.
    return undefined;
  }
  return best && toDestination(best.branch, best.text);
}

/** The destination that a whole text is. */
export function normalizeDestination(text: string, pattern: string | undefined): ParsedDestination | undefined {
  const latin = toLatinDigits(text);
  const branch = parseNamedGroupBranches(pattern ?? "").find((one) => {
    try {
      return isWhole(one, latin);
    } catch {
      return false;
    }
  });
  return branch && toDestination(branch, latin);
}

/** Card numbers and IBANs in groups, for reading. */
export function formatRecipientIdentifier(identifier: string): string {
  if (/^\d{16}$/.test(identifier)) return addPanSpaces(identifier);
  if (identifier.startsWith("IR") && identifier.length === 26) {
    return `${identifier.slice(0, 4)} ${addPanSpaces(identifier.slice(4))}`;
  }
  return identifier;
}

/*
 * Holds the amounts being typed for one category and has them valued when the typing pauses. The
 * texts are the source from which amounts, validity and card entries are worked out at each
 * render. begin fills them from an earlier pledge, the callbacks of an entry change them, and end
 * stops further valuations. A value is shown only while it belongs to the amount now in the field.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { decimalPlaces } from "@/core/format/numbers";
import type { CreditCollateralAsset, CreditCollateralCategory } from "@/screens/credit/request-api";
import { useEstimateCreditCollateralMutation } from "@/screens/credit/request-queries";
import { validateCollateralAmount } from "@/screens/credit/rules";
import { type PledgeAmounts, toCollateralItems } from "./pledge";

const SETTLES_AFTER_MS = 400;

interface Editing {
  category: CreditCollateralCategory;
  /** By asset id. A ticked asset has a text, be it an empty one. */
  texts: ReadonlyMap<string, string>;
  /** Counts the openings of the sheet, for boxes that keep their own state. */
  opening: number;
}

/** Without the exponent of very small numbers. */
const plainText = (amount: number) => amount.toFixed(decimalPlaces(amount));

const problemOf = ({ availableAmount: available, step }: CreditCollateralAsset, text: string) =>
  validateCollateralAmount(text, { available, step });

/** The amounts of one category while they are typed, valued as soon as the typing rests. */
export function useCollateralEditing({ requestId }: { requestId: string | undefined }) {
  const estimate = useEstimateCreditCollateralMutation();
  const [editing, setEditing] = useState<Editing>();
  const [isOpen, setIsOpen] = useState(false);
  const texts = editing?.texts;
  const assets = editing?.category.assets ?? [];

  // Leaves out ticked assets whose text is invalid, and isValid rests on that: two ticked assets
  // with one invalid text give sizes 1 and 2, which blocks confirming. With nothing ticked both
  // are 0, so an emptied category can be confirmed.
  const amounts: PledgeAmounts = new Map(
    assets.flatMap((asset) => {
      const text = texts?.get(asset.id);
      return text !== undefined && !problemOf(asset, text) ? [[asset.id, Number(text)] as const] : [];
    }),
  );

  // An effect event reads the amounts of the latest render. The effect can thus depend on the
  // texts alone, and the map built anew at each render doesn't restart the timer.
  const value = useEffectEvent(() => {
    if (requestId && amounts.size > 0) {
      estimate.mutate({ requestId, payload: { collaterals: toCollateralItems(amounts) } });
    }
  });
  useEffect(() => {
    if (!isOpen) return;
    // Each change of the texts clears the timer before it, so typing "1", "12" and "120" in quick
    // succession sends only 120.
    const timer = setTimeout(() => value(), SETTLES_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isOpen, texts]);

  const valuedAmount = (id: string) =>
    estimate.variables?.payload.collaterals.find(({ assetId }) => assetId === id)?.amount;
  const setTexts = (change: (texts: Map<string, string>) => void) =>
    setEditing((now) => {
      if (!now) return now;
      // Works on a copy, because a map changed in place would keep its identity and neither the
      // render nor the effect would notice.
      const changed = new Map(now.texts);
      change(changed);
      return { ...now, texts: changed };
    });

  return {
    category: editing?.category,
    opening: editing?.opening ?? 0,
    amounts,
    isValid: amounts.size === (texts?.size ?? 0),

    begin: (category: CreditCollateralCategory, pledge: PledgeAmounts) => {
      const pledged = category.assets.filter(({ id }) => pledge.has(id));
      const before = new Map(pledged.map(({ id }) => [id, plainText(pledge.get(id) ?? 0)]));
      setEditing((last) => ({ category, texts: before, opening: (last?.opening ?? 0) + 1 }));
      // Drops the answer of the previous opening, so that its values don't appear on the new
      // cards.
      estimate.reset();
      setIsOpen(true);
    },
    end: () => setIsOpen(false),

    /** What stands on an asset's card; `text` is missing while it isn't ticked. */
    entryOf: (asset: CreditCollateralAsset) => {
      const text = texts?.get(asset.id);
      const amount = amounts.get(asset.id);
      // Covers the pause before sending too: after 5 was valued and 50 is typed, nothing is
      // pending yet, but the amounts differ, so the value for 5 is already hidden.
      const isValuing = amount !== undefined && (estimate.isPending || valuedAmount(asset.id) !== amount);
      return {
        text,
        problem: text ? problemOf(asset, text) : undefined,
        isValuing,
        value:
          amount !== undefined && !isValuing
            ? estimate.data?.data.data.values.find(({ assetId }) => assetId === asset.id)?.value
            : undefined,
        // Unticking deletes the text, so ticking again starts from an empty field and not from the
        // former amount.
        tick: (isTicked: boolean) =>
          setTexts((all) => (isTicked ? void all.set(asset.id, "") : void all.delete(asset.id))),
        type: (next: string) => setTexts((all) => all.set(asset.id, next)),
        takeAll: () => setTexts((all) => all.set(asset.id, plainText(asset.availableAmount))),
      };
    },
  };
}

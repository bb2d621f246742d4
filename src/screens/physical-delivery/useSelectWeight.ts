import { useEffect, useEffectEvent, useRef, useState } from "react";
import type { Id } from "@/core/format/records";
import { usePress } from "@/core/press";
import { sendAlong } from "@/core/sent-along";
import type { PhysicalDeliveryInitiation as Offer } from "./api";
import { commodityOf } from "./commodity";
import {
  useEvaluatePhysicalDeliveryMutation,
  useInitiatePhysicalDeliveryMutation,
  useSelectPhysicalDeliveryItemsMutation,
} from "./queries";

const PAUSE_MS = 500;

type Counts = ReadonlyMap<Id, number>;

/** A new order: what can be had, how many cards of each the customer wants, and what they come to. */
export function useSelectWeight({ commodity }: { commodity: string | undefined }) {
  const initiate = useInitiatePhysicalDeliveryMutation();
  const evaluate = useEvaluatePhysicalDeliveryMutation();
  const selectItems = useSelectPhysicalDeliveryItemsMutation();
  const { onePress, nextStep } = usePress();

  const [counts, setCounts] = useState<Counts>(new Map());
  const [isWaiting, setIsWaiting] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  /** What is no longer offered isn't ordered either. */
  const itemsOf = ({ products = [] }: Offer, wanted: Counts) =>
    products.flatMap(({ id }) => {
      const count = wanted.get(id) ?? 0;
      return count > 0 ? [{ productTypeId: id, count }] : [];
    });

  const scheduleEvaluation = (offer: Offer, wanted: Counts, pause = PAUSE_MS) => {
    clearTimeout(timer.current);
    const payload = { trackingId: offer.trackingId, items: itemsOf(offer, wanted) };
    setIsWaiting(payload.items.length > 0);
    if (payload.items.length === 0) return evaluate.reset();
    timer.current = setTimeout(() => {
      setIsWaiting(false);
      evaluate.mutate({ payload });
    }, pause);
  };

  const refetch = () =>
    initiate
      .mutateAsync(
        { payload: { commodity: commodityOf(commodity) } },
        { onSuccess: ({ data }) => scheduleEvaluation(data.data, counts, 0) },
      )
      // The page says why.
      .catch(() => {});
  const start = useEffectEvent(() => void refetch());
  const hasStarted = useRef(false);
  useEffect(() => {
    // Each call opens a request at the bank, and in development effects run twice.
    if (!hasStarted.current) start();
    hasStarted.current = true;
  }, []);

  const offer = initiate.data?.data.data;
  const items = offer ? itemsOf(offer, counts) : [];
  const hasSelection = items.length > 0;
  const isEvaluating = isWaiting || evaluate.isPending;
  const evaluation = evaluate.data?.data.data;

  const handleCountChange = (productId: Id, count: number) => {
    const next = new Map(counts).set(productId, Math.max(0, count));
    setCounts(next);
    if (offer) scheduleEvaluation(offer, next);
  };

  const handleSubmit = () =>
    void onePress(async () => {
      if (!offer || isEvaluating) return;
      const { trackingId } = offer;
      const { data } = await selectItems.mutateAsync({ payload: { trackingId, items } });
      // An id in an address of its own would arrive as a text, also when the bank has sent a number.
      const order = sendAlong(JSON.stringify({ trackingId, branches: data.data.branches }));
      nextStep({
        pathname: "/investment/physical-delivery/new/select-branch",
        // The router decodes a parameter once more than it encodes it.
        params: { commodity: commodity ?? "", order: order.replaceAll("%", "%25") },
      });
    });

  // Nothing comes to nothing; what something comes to only the bank knows.
  const { totalGrams, totalValue } = (hasSelection ? evaluation : { totalGrams: 0, totalValue: 0 }) ?? {};
  return {
    products: offer?.products ?? [],
    description: offer?.description,
    pricePerGramItem: offer?.pricePerGram,
    pricePerGram: evaluation?.pricePerGram,
    counts,
    totalGrams,
    totalValue,
    hasSelection,
    isLoading: !offer && !initiate.isError,
    error: initiate.error,
    isEvaluating,
    isSubmitting: selectItems.isPending,
    refetch,
    handleCountChange,
    handleSubmit,
  };
}

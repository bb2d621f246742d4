import { Stack, useFocusEffect } from "expo-router";
import { useCallback, useState } from "react";
import { StyleSheet } from "react-native";
import { normalizeMobileNumber } from "@/core/format/numbers";
import { openPayment, useParams } from "@/core/navigation";
import { usePress } from "@/core/press";
import { ChipTabs } from "@/design/frames/ChipTabs";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { PAGE_PX, vs } from "@/design/scale";
import { FavoritesSearchEmptyState } from "@/screens/favorites/FavoritesSearchBar";
import { type InternetChargePackage, ISimTypeEnum } from "./api";
import { getDurationLabel } from "./durations";
import { getDurations, getOfferedPackages } from "./packages";
import { PackagesList } from "./PackagesList";
import { useGetInternetChargeQuery, useGetOperatorListQuery, usePaymentInternetChargeMutation } from "./queries";
import { TopUpTarget } from "./TopUpTarget";

/** What one number can get; a press on a package orders it. */
export function SelectPackage() {
  const params = useParams();
  const simType = params.simType || ISimTypeEnum.Credit;
  const operators = useGetOperatorListQuery();
  const catalogue = useGetInternetChargeQuery();
  return (
    <>
      <Stack.Screen options={{ headerTitle: "انتخاب بسته" }} />
      <OnceLoaded query={operators}>
        {(sellers) => (
          <OnceLoaded query={catalogue}>
            {(packages) => {
              const operatorId = params.operatorId ?? "";
              const operator = sellers.find(({ id }) => id === operatorId);
              return (
                <Offers
                  phone={normalizeMobileNumber(params.phone ?? "")}
                  operatorId={operatorId}
                  offers={getOfferedPackages(packages, operator, simType)}
                />
              );
            }}
          </OnceLoaded>
        )}
      </OnceLoaded>
    </>
  );
}

interface OffersProps {
  phone: string;
  operatorId: string;
  offers: InternetChargePackage[];
}

function Offers({ phone, operatorId, offers }: OffersProps) {
  const durations = getDurations(offers);
  const [chosen, setChosen] = useState<number>();
  const duration = durations.find((days) => days === chosen) ?? durations[0];
  const { order, orderedId } = useOrder(phone);
  const target = (
    <LockedWhile busy={orderedId !== undefined} style={styles.target}>
      <TopUpTarget phone={phone} operatorId={operatorId} />
    </LockedWhile>
  );
  if (duration === undefined) {
    return (
      <>
        {target}
        <FavoritesSearchEmptyState />
      </>
    );
  }
  return (
    <>
      {target}
      <ChipTabs
        label="مدت بسته"
        items={durations.map((days) => ({ value: String(days), title: getDurationLabel(days) }))}
        value={String(duration)}
        onValueChange={(value) => setChosen(Number(value))}
        contentContainerStyle={styles.tabs}
      />
      <PackagesList
        key={duration}
        packages={offers.filter((offer) => offer.duration === duration)}
        orderedId={orderedId}
        onSelect={order}
      />
    </>
  );
}

/** One order at a time; the ordered package stays marked until the customer is back from paying. */
function useOrder(phone: string) {
  const { onePress, nextStep } = usePress();
  const { mutateAsync, reset, isPending, variables, data } = usePaymentInternetChargeMutation();
  useFocusEffect(useCallback(() => reset(), [reset]));

  const order = (id: string) =>
    onePress(async () => {
      const { data: answer } = await mutateAsync({ id, payload: { phone } });
      nextStep(() => openPayment(answer.data?.paymentId, answer));
    });
  return { order, orderedId: isPending || data?.data.data?.paymentId ? variables?.id : undefined };
}

const styles = StyleSheet.create({
  target: { paddingTop: vs(16), paddingHorizontal: PAGE_PX },
  tabs: { paddingTop: PAGE_PX, paddingHorizontal: PAGE_PX, paddingBottom: vs(16) },
});

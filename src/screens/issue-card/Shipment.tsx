/*
 * Wires the shared shipment screen into the simple-card order as the third step. An address id in
 * the route params, such as the one NewAddress returns with, becomes the initial choice, and the
 * id that is continued with travels on to the summary.
 */
import { router, Stack } from "expo-router";
import { useParams } from "@/core/navigation";
import { t } from "@/core/translations";
import { CardShipmentScreen } from "./CardShipmentScreen";
import { LaterButton } from "./LaterButton";
import { Stepper } from "./CardOrderStepper";

export function Shipment() {
  const { addressId } = useParams();
  return (
    <>
      <Stack.Screen options={{ headerTitle: t("issueCard:shipment.title") }} />
      <CardShipmentScreen
        stepper={<Stepper active={3} />}
        newAddressHref="/issue-card/new-address"
        continueLabel={t("common:buttons.continue")}
        initialAddressId={addressId}
        onContinue={(id) => router.navigate({ pathname: "/issue-card/summary", params: { addressId: id } })}
        secondaryButton={<LaterButton>{t("common:buttons.later")}</LaterButton>}
      />
    </>
  );
}

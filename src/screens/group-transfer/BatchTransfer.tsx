import { Stack } from "expo-router";
import { FormProvider, useWatch } from "react-hook-form";
import { StyleSheet } from "react-native";
import { usePress } from "@/core/press";
import { t } from "@/core/translations";
import { PrimaryButton } from "@/design/controls/Button";
import { useAppForm } from "@/design/controls/form";
import { Radios, RadiosSkeleton } from "@/design/controls/Radios";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { Caption } from "@/design/text";
import { useGetTransferGroupTypesQuery, useInitiateGroupTransferMutation } from "./queries";

/** Asks for the kind of group transfer, and starts a group at the bank. */
export function BatchTransfer() {
  const types = useGetTransferGroupTypesQuery();
  const initiate = useInitiateGroupTransferMutation();
  const form = useAppForm({ defaultValues: { type: "" } });
  const type = useWatch({ control: form.control, name: "type" });
  const { onePress, nextStep } = usePress();

  const start = async () => {
    const { data } = await initiate.mutateAsync({ payload: { type } });
    nextStep({ pathname: "/group-transfer/[type]", params: { type, trackingId: data.data.trackingId } });
  };

  return (
    <FormProvider {...form}>
      <Stack.Screen options={{ headerTitle: "انتقال گروهی" }} />
      <ScrollableYStack style={styles.page}>
        <Caption color="$grey8" style={styles.caption}>
          با استفاده از این سرویس می‌توانید با ایجاد گروه‌های انتقال، چندین انتقال را به یک گروه اضافه کرده و به صورت
          گروهی، تمامی موارد گروه را یکجا انتقال دهید.
        </Caption>
        <LockedWhile busy={initiate.isPending}>
          <OnceLoaded query={types} loader={<RadiosSkeleton />}>
            {(offered) => (
              <Radios
                label="نوع انتقال"
                name="type"
                items={offered.map(({ enable, ...one }) => ({ ...one, value: one.type, disabled: !enable }))}
                renderItem={({ typeInPersian }) => typeInPersian}
              />
            )}
          </OnceLoaded>
        </LockedWhile>
      </ScrollableYStack>
      <ScreenFooter>
        <PrimaryButton disabled={!type} isLoading={initiate.isPending} onPress={() => void onePress(start)}>
          {t("common:buttons.continue")}
        </PrimaryButton>
      </ScreenFooter>
    </FormProvider>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingTop: vs(16), paddingHorizontal: PAGE_PX, gap: vs(16) },
  caption: { textAlign: "center", lineHeight: vs(20) },
});

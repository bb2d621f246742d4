import { yupResolver } from "@hookform/resolvers/yup";
import { router } from "expo-router";
import { useEffect } from "react";
import { useWatch } from "react-hook-form";
import { View } from "react-native";
import * as yup from "yup";
import { goBackOr, useParams } from "@/core/navigation";
import "@/core/validation";
import { FormSection } from "@/design/controls/date-picker/FormSection";
import { FieldErrorText } from "@/design/controls/FormInput";
import { useAppForm } from "@/design/controls/form";
import { Selector } from "@/design/controls/Selector";
import { chosenFilters, DateRangeSection, dateRangeRules, FilterScreen } from "@/design/frames/FilterScreen";
import { useGetOrdinaryWalletsQuery } from "@/screens/wallet/queries";
import { categoriesLabelMapper, DEFAULT_SOURCE_TYPE, typesLabelMapper } from "./api";
import { filtersOfRoute } from "./filters-of-route";

const schema = yup.object({
  ...dateRangeRules,
  sourceType: yup.string().required(),
  sourceId: yup
    .string()
    .label("مبدا")
    .when("sourceType", { is: "WALLET", then: (id) => id.required() }),
  direction: yup.string(),
});
const nothing = { sourceType: DEFAULT_SOURCE_TYPE as string, sourceId: "", fromDate: "", toDate: "", direction: "" };

/** Chooses what the statement shows: whose it is, a time, a direction. */
export function Filters() {
  const opened = chosenFilters(filtersOfRoute(useParams()));
  const form = useAppForm({
    reValidateMode: "onChange",
    defaultValues: { ...nothing, ...opened },
    resolver: yupResolver(schema),
  });
  const { setValue, clearErrors, control, formState } = form;
  const [sourceType, sourceId, direction] = useWatch({ control, name: ["sourceType", "sourceId", "direction"] });
  const wallets = useGetOrdinaryWalletsQuery();
  const wallet = wallets.data?.[0]?.id;

  const sourceError = formState.errors.sourceId?.message;

  // The wallets may still be on their way when theirs is chosen.
  const lacksWallet = sourceType === "WALLET" && !sourceId;
  const chosenWallet = lacksWallet ? wallet : undefined;
  useEffect(() => {
    if (chosenWallet) setValue("sourceId", chosenWallet, { shouldValidate: true });
  }, [chosenWallet, setValue]);

  const chooseSource = (source: string) => {
    // It can only be chosen once the bank has told it.
    if (source === "WALLET" && wallets.isError) void wallets.refetch();
    setValue("sourceId", "");
    setValue("sourceType", source);
    clearErrors("sourceId");
  };
  return (
    <FilterScreen
      form={form}
      onBack={() => goBackOr({ pathname: "/transactions", params: opened })}
      onClear={() => form.reset(nothing)}
      isPreparing={lacksWallet && wallets.isFetching}
      onSubmit={(values) => router.dismissTo({ pathname: "/transactions", params: chosenFilters(values) })}
    >
      <View>
        <FormSection role="radiogroup" title="انتخاب مبدا پرداخت">
          {Object.entries(categoriesLabelMapper).map(([source, label]) => (
            <Selector
              key={source}
              role="radio"
              selected={sourceType === source}
              onPress={() => chooseSource(source)}
              style={{ flex: 1 }}
            >
              {label}
            </Selector>
          ))}
        </FormSection>
        {sourceError ? <FieldErrorText>{sourceError}</FieldErrorText> : null}
      </View>
      <DateRangeSection />
      <FormSection title="نوع تراکنش">
        {Object.entries(typesLabelMapper).map(([way, label]) => (
          <Selector
            key={way}
            selected={direction === way}
            onPress={() => setValue("direction", direction === way ? "" : way)}
            style={{ flex: 1 }}
          >
            {label}
          </Selector>
        ))}
      </FormSection>
    </FilterScreen>
  );
}

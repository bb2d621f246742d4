/*
 * Lets the customer narrow the request list by date range and status. The route params give the
 * form its first values, and the form's values go back to the list as route params, so the address
 * is the only thing the two screens share. Statuses travel as one comma-separated string, which
 * toggle splits and joins again, and the choices on offer come from the remote config of the metal
 * in question.
 */
import { yupResolver } from "@hookform/resolvers/yup";
import { router } from "expo-router";
import { useWatch } from "react-hook-form";
import * as yup from "yup";
import { useParams } from "@/core/navigation";
import { useGetConfigsQuery } from "@/core/remote-config";
import { FormSection } from "@/design/controls/date-picker/FormSection";
import { useAppForm } from "@/design/controls/form";
import { Selector } from "@/design/controls/Selector";
import { getColumnItemWidth } from "@/design/columns";
import { chosenFilters, DateRangeSection, dateRangeRules, FilterScreen } from "@/design/frames/FilterScreen";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { PAGE_PX, useScreenDimensions, vs } from "@/design/scale";
import { commodityOf } from "./commodity";
import { filtersOf } from "./filters";

const schema = yup.object({ ...dateRangeRules, statuses: yup.string() });
/**
 * Clearing resets the form to these values rather than to those it opened with. The list itself
 * changes only on submit; going back after a clear still returns the filters as they were opened.
 */
const nothing = { fromDate: "", toDate: "", statuses: "" };

/** The list and its filters take each other's place. */
const showList = (params: Record<string, string>) =>
  router.replace({ pathname: "/investment/physical-delivery", params });

/** Chooses which requests are listed: a time, and how they stand. */
export function Filters() {
  const opened = filtersOf(useParams());
  // The commodity isn't a form field. It is kept aside and merged in on submit, or the list would
  // lose its metal.
  const { fromDate = "", toDate = "", statuses = "", commodity } = opened;
  const form = useAppForm({
    reValidateMode: "onChange",
    defaultValues: { fromDate, toDate, statuses },
    resolver: yupResolver(schema),
  });
  const { control, setValue } = form;
  // Splitting "" gives [""], so the Boolean filter is what turns no choice into an empty list.
  const chosen = useWatch({ control, name: "statuses" })?.split(",").filter(Boolean) ?? [];
  const toggle = (status: string) => {
    const others = chosen.filter((one) => one !== status);
    // A shorter list means the status was chosen and has now been taken out; otherwise it is added
    // at the end. With "A,B" chosen, toggling A leaves "B", and toggling C gives "A,B,C".
    setValue("statuses", (others.length < chosen.length ? others : [...chosen, status]).join(","));
  };

  const metal = commodityOf(commodity) === "SILVER" ? "silver" : "gold";
  const third = { width: getColumnItemWidth(useScreenDimensions().width, 3, 2 * PAGE_PX, vs(16)) };

  return (
    <FilterScreen
      form={form}
      onBack={() => showList(opened)}
      onClear={() => form.reset(nothing)}
      onSubmit={(values) => showList(chosenFilters({ ...values, commodity }))}
    >
      <DateRangeSection />
      <FormSection title="وضعیت درخواست" flexWrap>
        <OnceLoaded query={useGetConfigsQuery()} compact>
          {({ physicalDelivery }) =>
            physicalDelivery?.[metal]?.filters?.statuses?.map(({ status, statusPersian }) => (
              <Selector key={status} selected={chosen.includes(status)} onPress={() => toggle(status)} style={third}>
                {statusPersian}
              </Selector>
            ))
          }
        </OnceLoaded>
      </FormSection>
    </FilterScreen>
  );
}

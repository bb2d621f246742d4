/*
 * Holds the filter choices of the archive in one form that starts from the route parameters.
 * Leaving swaps the route for the list: going back passes on the filters the screen was opened
 * with, submitting passes on those now in the form. The types and services to choose from come
 * from a query, while the date range doesn't wait for it.
 */
import { yupResolver } from "@hookform/resolvers/yup";
import { router } from "expo-router";
import { useWatch } from "react-hook-form";
import { View } from "react-native";
import * as yup from "yup";
import { useParams } from "@/core/navigation";
import { FormSection } from "@/design/controls/date-picker/FormSection";
import { useAppForm } from "@/design/controls/form";
import { Selector } from "@/design/controls/Selector";
import { getColumnItemWidth } from "@/design/columns";
import { chosenFilters, DateRangeSection, dateRangeRules, FilterScreen } from "@/design/frames/FilterScreen";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { Skeleton } from "@/design/frames/Skeleton";
import { isFirstLoad } from "@/design/frames/UntilLoaded";
import { PAGE_PX, useScreenDimensions, vs } from "@/design/scale";
import { CategoryItem, CategoryItemSkeleton } from "./CategoryItem";
import { useGetArchiveFilters } from "./queries";

/**
 * Both choices are strings; the date fields bring their own rules with them.
 */
const schema = yup.object({ ...dateRangeRules, types: yup.string(), serviceTypes: yup.string() });
/**
 * An empty string stands for no choice. Clearing resets the form to these values, not to those the
 * screen was opened with.
 */
const nothing = { fromDate: "", toDate: "", serviceTypes: "", types: "" };

/** The list and its filters take each other's place. */
const showList = (params: Record<string, string>) => router.replace({ pathname: "/archive", params });

/** Chooses what the archive shows: a time, a kind of receipt, a service. */
export function Filters() {
  // Two parameters get other names here because `types` is needed below for the list of choices.
  const { fromDate, toDate, serviceTypes: ofService, types: ofType } = useParams();
  const opened = chosenFilters({ fromDate, toDate, serviceTypes: ofService, types: ofType });
  // The empty values lie under the opened ones, so a field that `opened` lacks still starts as an
  // empty string.
  const form = useAppForm({
    reValidateMode: "onChange",
    defaultValues: { ...nothing, ...opened },
    resolver: yupResolver(schema),
  });
  const { setValue, control } = form;
  // Watching both fields redraws the choices after `setValue`. Pressing the chosen type again sets
  // it back to an empty string; a service is only swapped for another, and "همه" is the one whose
  // value is the empty string.
  const [type, service] = useWatch({ control, name: ["types", "serviceTypes"] });
  const filters = useGetArchiveFilters();
  // Without data the list is empty: the section then shows placeholders during the first load and
  // is left out afterwards.
  const { types = [] } = filters.data ?? {};
  // One width serves the types and their placeholders, so they line up. It is already computed for
  // this screen, hence the placeholders switch off their own scaling.
  const third = { width: getColumnItemWidth(useScreenDimensions().width, 3, 2 * PAGE_PX, vs(16)) };

  return (
    <FilterScreen
      form={form}
      onBack={() => showList(opened)}
      onClear={() => form.reset(nothing)}
      onSubmit={(values) => showList(chosenFilters(values))}
    >
      <DateRangeSection />
      {types.length > 0 || isFirstLoad(filters) ? (
        <FormSection title="نوع تراکنش" flexWrap>
          {isFirstLoad(filters)
            ? [0, 1, 2, 3, 4].map((at) => <Skeleton key={at} {...third} height={vs(40)} useResponsiveScaling={false} />)
            : null}
          {types.map(({ value, persianName }) => (
            <Selector
              key={value}
              selected={type === value}
              onPress={() => setValue("types", type === value ? "" : value)}
              style={third}
            >
              {persianName}
            </Selector>
          ))}
        </FormSection>
      ) : null}
      <FormSection role="radiogroup" title="دسته‌بندی‌ها" direction="vertical">
        <OnceLoaded query={filters} compact loader={<CategoriesSkeleton />}>
          {({ serviceTypes = [] }) => (
            <View>
              {[{ value: "", persianName: "همه" }, ...serviceTypes].map(({ value, persianName }) => (
                <CategoryItem
                  key={value}
                  title={persianName}
                  checked={service === value}
                  onPress={() => setValue("serviceTypes", value)}
                />
              ))}
            </View>
          )}
        </OnceLoaded>
      </FormSection>
    </FilterScreen>
  );
}

/**
 * A constant may stand below `Filters` because it is read at rendering, when the module has been
 * evaluated.
 */
const CategoriesSkeleton = () => [0, 1, 2, 3, 4].map((at) => <CategoryItemSkeleton key={at} />);

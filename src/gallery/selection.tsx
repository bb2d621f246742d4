/*
 * Shows the controls for choosing something: autocompletes, selectors, checkboxes, radios,
 * switches, sliders, toggle groups and charge method rows. Fields with a `name` sit inside a
 * `FormProvider` and are backed by the form's default values. The others are driven by local state
 * or by fixed props, with an empty handler where the state is not meant to change. Several groups
 * share one `tab` value, so a press in one of them moves the others as well.
 */
import { useState } from "react";
import { FormProvider } from "react-hook-form";
import { View } from "react-native";
import { Autocomplete, FormAutocomplete } from "@/design/controls/Autocomplete";
import { ChargeMethodRow } from "@/design/controls/ChargeMethodRow";
import { Checkbox } from "@/design/controls/Checkbox";
import { useAppForm } from "@/design/controls/form";
import { Radiobutton } from "@/design/controls/Radiobutton";
import { Radios, RadiosSkeleton } from "@/design/controls/Radios";
import { Selector } from "@/design/controls/Selector";
import { Slider } from "@/design/controls/Slider";
import { Switch } from "@/design/controls/Switch";
import { GradientToggleGroupItem, SheetTabs, ToggleGroup, ToggleGroupItem } from "@/design/controls/ToggleGroup";
import { vs } from "@/design/scale";
import { useTheme } from "@/design/styles";
import { Body1 } from "@/design/text";
import { Bank } from "@/icons/Bank";
import { Card } from "@/icons/Card";

/**
 * `as const` keeps `flexDirection` as the literal "row". Without it TypeScript would widen the
 * value to `string`, which a View style does not accept.
 */
const row = { flexDirection: "row", alignItems: "center", gap: vs(12) } as const;
/**
 * For controls whose state is frozen by their props. The radio marked `checked` stays checked when
 * pressed, because nothing here records the press.
 */
const noop = () => {};
/**
 * Values count from 0 and labels from 1, so value 3 is the fourth city and the last of the 40
 * options has value 39. The league field takes `slice(0, 4)`, which gives values 0 to 3.
 */
const cities = Array.from({ length: 40 }, (_, index) => ({ value: index, label: `شهر ${index + 1}` }));
/**
 * `balance` is pulled out and passed by name, and `value` becomes the key and the choice, so just
 * `title` and `icon` are spread into the row. The second method has no balance although
 * `showBalance` is on, which shows that combination. `isLast` is computed from the length, so a
 * method can be added without touching the rows.
 */
const methods = [
  { value: "WALLET", title: "کیف پول", icon: Card, balance: "1,250,000" },
  { value: "ACCOUNT", title: "حساب تیکسابانک", icon: Bank, balance: undefined },
];

/**
 * A loading `ChargeMethodRow` stands after the mapped ones and belongs to no method, so pressing
 * it does not affect `method`.
 */
export default function SelectionGallery() {
  const theme = useTheme();
  // Each choice keeps its value and its label in separate fields, such as `city` and `cityLabel`,
  // so a default has to set both to match. `payment` starts on "WALLET", one of the values offered
  // by `Radios`. Three fields are named `city` and therefore refer to the same form entry.
  const form = useAppForm({
    defaultValues: { payment: "WALLET", city: 3, cityLabel: "شهر ۴", league: "", leagueLabel: "" },
  });
  // Belongs to the first switch alone. The other switches have fixed values or none.
  const [on, setOn] = useState(true);
  // Shared by the selectors, both toggle groups and `SheetTabs`, so the strings "buy", "sell" and
  // "hold" must agree across them. `SheetTabs` offers only the first two: after a press on "hold"
  // elsewhere, its `value` matches none of its items.
  const [tab, setTab] = useState("buy");
  // Holds the value of the chosen row, compared with each method's own value, so one row at a time
  // is checked. It is separate from the form's `payment`.
  const [method, setMethod] = useState("WALLET");
  // Both `onSlide` and `onRelease` write here, so the value follows the drag and also takes the
  // final position. The start of 40 is a whole number of steps: 8 × 5.
  const [share, setShare] = useState(40);
  return (
    <FormProvider {...form}>
      <Autocomplete name="city" label="شهر محل تولد" options={cities} />
      <Autocomplete name="league" label="لیگ" options={cities.slice(0, 4)} disableSearchable enabledContentSize />
      <Autocomplete name="loading" label="استان" options={[]} isLoading />
      <Autocomplete name="city" label="غیرفعال" options={cities} disabled />
      <FormAutocomplete name="city" label="علت انتقال" options={cities} />

      <View style={row}>
        {["buy", "sell", "hold"].map((value) => (
          <Selector key={value} selected={tab === value} onPress={() => setTab(value)} style={{ flex: 1 }}>
            {value === "buy" ? "همراه اول" : value === "sell" ? "ایرانسل" : "رایتل"}
          </Selector>
        ))}
      </View>
      <View style={row}>
        <Checkbox aria-label="عادی" defaultChecked />
        <Checkbox aria-label="بخشی" defaultChecked variant="partial" />
        <Checkbox aria-label="خاموش" />
        <Checkbox aria-label="غیرفعال" defaultChecked disabled />
        <Radiobutton aria-label="انتخاب شده" checked onChange={noop} />
        <Radiobutton aria-label="انتخاب نشده" onChange={noop} />
        <Radiobutton aria-label="غیرفعال" checked disabled onChange={noop} />
      </View>
      <View style={row}>
        <Switch aria-label="ورود با اثر انگشت" value={on} onCheckedChange={() => setOn(!on)} />
        <Switch aria-label="خاموش" onCheckedChange={noop} />
        <Switch aria-label="غیرفعال" value disabled />
        <Switch aria-label="غیرفعال خاموش" disabled />
      </View>

      <Slider aria-label="سهم" min={0} max={100} step={5} value={share} onSlide={setShare} onRelease={setShare} />
      <Slider aria-label="غیرفعال" min={0} max={100} step={5} value={40} onSlide={noop} onRelease={noop} disabled />

      <Radios
        label="روش پرداخت"
        name="payment"
        items={[{ value: "WALLET" }, { value: "CARD" }, { value: "ACCOUNT", disabled: true }]}
        renderItem={(item) => <Body1>{item.value}</Body1>}
      />
      <RadiosSkeleton itemsCount={1} />

      <ToggleGroup aria-label="معامله" value={tab} onValueChange={setTab}>
        <ToggleGroupItem value="sell" leftRadius style={{ flex: 1 }}>
          فروش
        </ToggleGroupItem>
        <ToggleGroupItem value="hold" style={{ flex: 1 }}>
          نگهداری
        </ToggleGroupItem>
        <ToggleGroupItem value="buy" rightRadius style={{ flex: 1 }}>
          خرید
        </ToggleGroupItem>
      </ToggleGroup>
      <View style={{ backgroundColor: theme.primary }}>
        <SheetTabs
          aria-label="کارت یا حساب"
          items={[
            { title: "کارت", value: "buy" },
            { title: "حساب", value: "sell" },
          ]}
          value={tab}
          onValueChange={setTab}
        />
      </View>
      <ToggleGroup
        aria-label="هفته"
        rightToLeft
        value={tab}
        onValueChange={setTab}
        style={{ paddingVertical: 0, overflow: "hidden", borderRadius: 8, backgroundColor: theme.secondary900 }}
      >
        {["buy", "sell", "hold"].map((value) => (
          <GradientToggleGroupItem key={value} value={value} style={{ flex: 1 }}>
            هفته {value}
          </GradientToggleGroupItem>
        ))}
      </ToggleGroup>

      <View>
        {methods.map(({ value, balance, ...props }, index) => (
          <ChargeMethodRow
            key={value}
            {...props}
            description="پرداخت از موجودی"
            checked={method === value}
            onPress={() => setMethod(value)}
            isLast={index === methods.length - 1}
            showBalance
            balance={balance}
          />
        ))}
        <ChargeMethodRow icon={Bank} title="" checked={false} onPress={noop} isLast isLoading showBalance />
      </View>
    </FormProvider>
  );
}

/*
 * Lays out rows, cards, list items, steppers, avatars and a table in their various states, such as
 * disabled, loading, empty and open. The data is fixed and sits above the component, with card
 * pictures built as inline SVG so that they load without a network. The one piece of state drives
 * the notification switch; the other handlers do nothing. Components that appear several times in
 * a row differ in the props being compared, so a change to one of them should keep that contrast.
 */
import { useState } from "react";
import { View } from "react-native";
import { IconButton } from "@/design/controls/Button";
import { Avatar } from "@/design/frames/Avatar";
import { DetailItem } from "@/design/frames/DetailItem";
import { EmptyState } from "@/design/frames/EmptyState";
import { FlipImage } from "@/design/frames/FlipImage";
import { ListItem, ListItemSkeleton } from "@/design/frames/ListItem";
import { OutlinedCard } from "@/design/frames/OutlinedCard";
import { Policies } from "@/design/frames/Policies";
import { Row } from "@/design/frames/Row";
import { SecondaryLink, SecondarySwitch } from "@/design/frames/SettingRows";
import { XStepper, XStepperBottomSheet, YStepper } from "@/design/frames/Stepper";
import { Table } from "@/design/frames/Table";
import { AccountsSkeleton, TypeItem, TypeItemBalance } from "@/design/frames/TypeItem";
import { vs } from "@/design/scale";
import { Body1, Body4, Caption } from "@/design/text";
import { Bank } from "@/icons/Bank";
import { ChevronLeft } from "@/icons/ChevronLeft";
import { Delete } from "@/icons/Delete";

/** Pictures that need no server. */
const picture = (colour: string, word: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 81 128"><rect width="81" height="128" fill="${colour}"/><text x="40" y="68" fill="white" text-anchor="middle">${word}</text></svg>`,
  )}`;
/**
 * The colour holds a `#`, which would start a fragment in a URL and cut the picture short.
 * `picture` encodes the whole SVG, so `#C81428` travels as `%23C81428`, and the Persian word is
 * encoded as UTF-8 too. Both sides are built once, at module load.
 */
const front = picture("#C81428", "روی کارت");
/**
 * Shares the 81 by 128 drawing box of the front. `FlipImage` below gets the same two numbers
 * through `vs`, so change them together to keep the picture and its frame in proportion.
 */
const back = picture("#323232", "پشت کارت");

/**
 * Used by both `XStepperBottomSheet` and the first `YStepper`, each with `active={2}`, so the two
 * layouts can be compared on equal data. The horizontal `XStepper` gets plain strings instead, and
 * the last `YStepper` just the number 3, which leaves it without titles.
 */
const steps = [
  { title: "انتخاب طرح کارت", desc: "طرحی را که می‌پسندید انتخاب کنید." },
  { title: "رمز پویا", desc: "رمز پیامک‌شده را وارد کنید." },
  { title: "درخواست تحویل کارت", desc: "نشانی تحویل را بنویسید." },
  { title: "تایید سفارش کارت", desc: "سفارش را بازبینی کنید." },
];
/**
 * The second rule has no title. The page passes the list once in full and once as
 * `rules.slice(1)`, which leaves that untitled rule alone, so its position in the array matters.
 */
const rules = [
  { title: "شرایط", description: "مبلغ انتقال نباید از سقف روزانه بیشتر باشد." },
  {
    description: "کارمزد از حساب مبدا برداشت می‌شود و پس از تایید بازگردانده نمی‌شود؛ پیش از پرداخت آن را بررسی کنید.",
  },
];

/**
 * Given to the first column's header cell and body cell alike, so both grow and are padded the
 * same way. The second column goes without it. Changing it in one place and not the other would
 * let the heading drift from its values.
 */
const cell = { flex: 1, paddingHorizontal: vs(8) };

/**
 * The three `TypeItemBalance` uses cover a known amount, a `null` balance and loading. The avatars
 * likewise go from a picture, to a fallback icon, to no props at all.
 */
export default function RowsGallery() {
  // The switch is controlled: it shows `on`, and its handler flips that value without reading any
  // argument. From the initial `true`, one press gives `false` and the next gives `true` again.
  const [on, setOn] = useState(true);
  return (
    <>
      <Row onPress={() => undefined} iconLead={<Bank />} button={<ChevronLeft />}>
        <Body1>ردیف با فلش</Body1>
        <Caption>توضیح کوتاه</Caption>
      </Row>
      <Row onPress={() => undefined} disabled>
        <Body1>ردیف غیرفعال بدون آیکن</Body1>
      </Row>

      <OutlinedCard style={{ gap: vs(16) }}>
        <DetailItem title="مبلغ انتقال" value="۱٬۲۰۰٬۰۰۰" unit="ریال" />
        <DetailItem title="وضعیت" value={<Body1 color="$success">انجام شد</Body1>} />
      </OutlinedCard>
      <EmptyState picture="archive-empty">هنوز چیزی اینجا نیست.</EmptyState>

      <SecondarySwitch
        label="پیامک برداشت"
        description="برای هر برداشت پیامک می‌گیرید."
        checked={on}
        onCheckedChange={() => setOn(!on)}
        borderBottom
      />
      <SecondaryLink label="زبان برنامه" value="فارسی" onPress={() => undefined} borderBottom />
      <SecondaryLink label="در حال دریافت" onPress={() => undefined} isLoading />

      <ListItem
        icon={<Bank />}
        renderItem={() => (
          <View style={{ flex: 1 }}>
            <Body1>سارا محمدی</Body1>
            <Body4>مبلغ انتقال: ۱٬۲۰۰٬۰۰۰ ریال</Body4>
          </View>
        )}
        endAdornment={
          <IconButton aria-label="حذف" onPress={() => undefined}>
            <Delete color="$error" />
          </IconButton>
        }
      />
      <ListItemSkeleton itemsCount={1} rowsCount={2} />

      <TypeItem open title="حساب کوتاه‌مدت" titleSuffix={<TypeItemBalance balance={12500000} />} caption="۱۲۳۴۵۶۷۸۹۰" />
      <TypeItem title="حساب قرض‌الحسنه" titleSuffix={<TypeItemBalance balance={null} />} caption="۰۹۸۷۶۵۴۳۲۱" />
      <TypeItem title="حساب سوم" titleSuffix={<TypeItemBalance isLoading />} />
      <TypeItem
        collapsible
        endIcon={ChevronLeft}
        title="پایا"
        titleSuffix="کارمزد ۳٬۰۰۰ ریال"
        caption="واریز در نخستین چرخه پایا"
      />
      <TypeItem collapsible endIcon={ChevronLeft} isLoading title="ساتنا" caption="واریز در همان روز" />
      <TypeItem collapsible endIcon={ChevronLeft} disabled title="پل" caption="در حال حاضر در دسترس نیست" />
      <AccountsSkeleton itemsCount={1} />

      <View style={{ flexDirection: "row", gap: vs(16), alignItems: "center" }}>
        <Avatar uri={front} />
        <Avatar defaultIcon={<Bank />} />
        <Avatar />
        <FlipImage frontUri={front} backUri={back} borderRadius={vs(6)} style={{ width: vs(81), height: vs(128) }} />
      </View>

      <Policies rules={rules} />
      <Policies rules={rules.slice(1)} />

      <XStepper hasVerify active={3} steps={["ثبت موفق", "آماده‌سازی", "ارسال کارت", "دریافت کارت"]} />
      <XStepperBottomSheet active={2} steps={steps} />
      <YStepper hasVerify active={2} steps={steps} />
      <YStepper active={2} steps={3} />

      <Table cellWidth={80} cellHeight={vs(32)}>
        <Table.Head>
          <Table.Row rowLocation="first">
            <Table.HeaderCell style={cell}>
              <Body1>باشگاه</Body1>
            </Table.HeaderCell>
            <Table.HeaderCell alignHeaderCells={{ x: "center", y: "center" }}>
              <Body1>امتیاز</Body1>
            </Table.HeaderCell>
          </Table.Row>
        </Table.Head>
        <Table.Body>
          <Table.Row rowLocation="last">
            <Table.Cell alignCells={{ x: "start", y: "center" }} style={cell}>
              <Body4>نخستین</Body4>
            </Table.Cell>
            <Table.Cell>
              <Body4>۱۲</Body4>
            </Table.Cell>
          </Table.Row>
        </Table.Body>
      </Table>
    </>
  );
}

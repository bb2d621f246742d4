/*
 * Exercises bottom sheets, confirmation dialogs, scrolling frames and headers. A sheet is opened
 * through a ref: a button calls `present`, and the sheet or one of its items may call `dismiss`.
 * `Opener` packs that pairing for sheets with simple content, while sheets that need the ref for
 * more than opening keep their own. Confirmations work differently, as functions that return a
 * promise with the answer. The examples hold their own state, so one can be changed without
 * disturbing the rest.
 */
import { router, useLocalSearchParams } from "expo-router";
import { useRef, useState, type ReactNode } from "react";
import { View } from "react-native";
import { confirm, confirmDelete, useConfirm } from "@/core/confirm";
import { toastService } from "@/core/toast";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { Input } from "@/design/controls/Input";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import { BottomSheetMenu, MenuItem } from "@/design/frames/BottomSheetMenu";
import {
  CommonBottomSheet,
  type CommonBottomSheetProps,
  type CommonBottomSheetRef,
} from "@/design/frames/CommonBottomSheet";
import { Header, StackHeader } from "@/design/frames/Header";
import { ScrollableFlashList } from "@/design/frames/ScrollableFlashList";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { SheetFlatList } from "@/design/frames/sheet-scroll";
import { SummaryBottomSheet } from "@/design/frames/SummaryBottomSheet";
import { vs } from "@/design/scale";
import { Body1, Body2, Heading2 } from "@/design/text";
import { Bank } from "@/icons/Bank";
import { Card } from "@/icons/Card";
import { Photo } from "@/icons/Photo";
import { Text } from "@/icons/Text";

/**
 * `disableClose` on the third-from-last example and `enabledContentSize` with a footer on the one
 * before it are the extremes: a short sheet without a close button and a text of 40 lines under a
 * fixed footer.
 */
export default function SheetsGallery() {
  return (
    <>
      <Headers />
      <Heading2>برگه‌ها</Heading2>
      <MenuSheet />
      <StackedSheets />
      <GrowingSheet />
      <ListSheet />
      <FormSheet />
      <Summary />
      <Opener label="محتوای بلند" title="قوانین و مقررات" enabledContentSize footerComponent={footer}>
        {lines(40)}
      </Opener>
      <Opener label="بدون دکمه بستن" title="بستن فقط با دکمه بازگشت" disableClose>
        {lines(3)}
      </Opener>
      <Heading2>تایید</Heading2>
      <Confirms />
      <Heading2>صفحه‌های بلند</Heading2>
      <ScrollFrames />
    </>
  );
}

/**
 * The index is a sound key here, because the lines are identical and are added or removed at the
 * end.
 */
const lines = (count: number) =>
  Array.from({ length: count }, (_, at) => <Body2 key={at}>این یک خط از متن نمونه برای دیدن برگه است.</Body2>);

/**
 * The incoming props must be handed on to `BottomSheetFooter`, since the sheet supplies them when
 * it renders the footer. The button shows a toast and does not dismiss the sheet. It is defined at
 * module level, so the component keeps its identity between renders and is not remounted.
 */
const footer: CommonBottomSheetProps["footerComponent"] = (props) => (
  <BottomSheetFooter {...props}>
    <PrimaryButton style={{ width: "100%" }} onPress={() => toastService.success("انجام شد")}>
      متوجه شدم
    </PrimaryButton>
  </BottomSheetFooter>
);

/**
 * `label` is taken out for the button and the remaining props go to the sheet, so any sheet option
 * can be set from the caller. `present` is called with `?.`, so a press does nothing while the ref
 * is still empty.
 */
function Opener({ label, children, ...props }: CommonBottomSheetProps & { label: string; children: ReactNode }) {
  const sheet = useRef<CommonBottomSheetRef>(null);
  return (
    <>
      <SecondaryButton onPress={() => sheet.current?.present()}>{label}</SecondaryButton>
      <CommonBottomSheet {...props} ref={sheet}>
        {children}
      </CommonBottomSheet>
    </>
  );
}

/**
 * Tests navigation from inside an open sheet. The items that go to another screen are wrapped in
 * `leave`; the one that changes the address is not, so it updates the text behind the sheet
 * without dismissing it.
 */
function MenuSheet() {
  const sheet = useRef<CommonBottomSheetRef>(null);
  // The parameter is absent at first, so the text shows "-". After `setParams` it reads "second".
  const { tab } = useLocalSearchParams<{ tab?: string }>();
  // Returns a handler instead of acting at once; otherwise the navigation would run while the menu
  // is being rendered. The sheet is told to close before the route changes, so the call is made
  // while this screen still holds the ref.
  const leave = (go: () => void) => () => {
    sheet.current?.dismiss();
    go();
  };
  return (
    <>
      <SecondaryButton onPress={() => sheet.current?.present()}>فهرست</SecondaryButton>
      <Body2>نشانی: {tab ?? "-"}</Body2>
      <CommonBottomSheet ref={sheet} title="عملیات بیشتر" px={0}>
        <BottomSheetMenu
          items={[
            { title: "رفتن به دکمه‌ها", icon: Bank, onPress: leave(() => router.push("/gallery/buttons")) },
            { title: "جایگزینی با متن", icon: Card, onPress: leave(() => router.replace("/gallery/text")) },
            { title: "تغییر نشانی", onPress: () => router.setParams({ tab: "second" }) },
            { title: "برگشت", onPress: leave(() => router.back()) },
            { title: "در حال بارگذاری", isLoading: true },
          ]}
        />
      </CommonBottomSheet>
    </>
  );
}

/**
 * The two sheets are siblings with separate refs, not nested. The upper one is presented from
 * inside the lower one, which is not dismissed, so both are open together. The lower sheet also
 * raises a dialog and a toast, to see them drawn above a sheet.
 */
function StackedSheets() {
  const lower = useRef<CommonBottomSheetRef>(null);
  const upper = useRef<CommonBottomSheetRef>(null);
  return (
    <>
      <SecondaryButton onPress={() => lower.current?.present()}>دو برگه</SecondaryButton>
      <CommonBottomSheet ref={lower} title="برگه زیرین">
        <View style={{ gap: vs(16) }}>
          {lines(6)}
          <PrimaryButton onPress={() => upper.current?.present()}>برگه بعدی</PrimaryButton>
          <SecondaryButton onPress={() => confirm({ title: "تایید روی برگه" })}>پرسش</SecondaryButton>
          <SecondaryButton onPress={() => toastService.error("خطا روی برگه")}>پیام</SecondaryButton>
        </View>
      </CommonBottomSheet>
      <CommonBottomSheet ref={upper} title="برگه رویی" px={0}>
        <MenuItem title="اشتراک تصویر" icon={Photo} iconColor="$B400" borderBottom isLoading />
        <MenuItem title="اشتراک متن" icon={Text} iconColor="$B400" action={() => upper.current?.dismiss()} />
      </CommonBottomSheet>
    </>
  );
}

/**
 * Changes the content while the sheet is open, with `enabledContentSize` on, so its height can be
 * watched as it follows.
 */
function GrowingSheet() {
  // Starts at 2 lines. Pressing more twice gives 8 and then 14, and pressing less goes straight to
  // 1. `onClose` restores 2, so the next opening starts from the same height.
  const [count, setCount] = useState(2);
  return (
    <Opener label="محتوای متغیر" title="محتوا زیاد و کم می‌شود" enabledContentSize onClose={() => setCount(2)}>
      {lines(count)}
      <View style={{ flexDirection: "row", gap: vs(8), marginTop: vs(16) }}>
        <PrimaryButton style={{ flex: 1 }} onPress={() => setCount(count + 6)}>
          بیشتر
        </PrimaryButton>
        <SecondaryButton style={{ flex: 1 }} onPress={() => setCount(1)}>
          کمتر
        </SecondaryButton>
      </View>
    </Opener>
  );
}

/**
 * Passes a function as children, so the content has to place `header` itself and report its size
 * through `onContentSizeChange`. The city names serve as keys, which works because their numbers 1
 * to 100 make them unique.
 */
function ListSheet() {
  const sheet = useRef<CommonBottomSheetRef>(null);
  return (
    <>
      <SecondaryButton onPress={() => sheet.current?.present()}>فهرست بلند</SecondaryButton>
      <CommonBottomSheet ref={sheet} title="انتخاب شهر" disabledView snapPoints={["100%"]}>
        {({ header, onContentSizeChange }) => (
          <View style={{ flex: 1 }}>
            {header}
            <SheetFlatList
              data={Array.from({ length: 100 }, (_, at) => `شهر ${at + 1}`)}
              keyExtractor={(city) => city}
              renderItem={({ item }) => <Body1 style={{ padding: vs(16) }}>{item}</Body1>}
              onContentSizeChange={onContentSizeChange}
            />
          </View>
        )}
      </CommonBottomSheet>
    </>
  );
}

/**
 * Combines a text field with a footer, to see how the two behave when the keyboard opens.
 */
function FormSheet() {
  // Lives outside the sheet's content, so typed text is kept by this component and is not reset on
  // close.
  const [name, setName] = useState("");
  return (
    <Opener label="فرم" title="نام حساب" enabledContentSize footerComponent={footer}>
      <Input label="نام" value={name} onChangeText={setName} />
    </Opener>
  );
}

/**
 * Fills the summary with two groups of rows and a separate list of items. The long account holder
 * name shows how a row handles wide text.
 */
function Summary() {
  const sheet = useRef<CommonBottomSheetRef>(null);
  // The same row object appears in `sections` and in `items`, so the fee is identical in both
  // places.
  const fee = { persianName: "کارمزد", value: "۱۲٬۰۰۰", unit: "ریال" };
  return (
    <>
      <SecondaryButton onPress={() => sheet.current?.present()}>خلاصه پرداخت</SecondaryButton>
      <SummaryBottomSheet
        ref={sheet}
        title="تایید پرداخت"
        icon={<Card />}
        summary={{
          title: "پیامک تراکنش‌ها",
          description: "اشتراک یک‌ساله",
          sections: [
            [
              { persianName: "حساب", value: "123.456.789" },
              { persianName: "نام کامل صاحب حساب در بانک", value: "شرکت توسعه فناوری اطلاعات خاورمیانه" },
            ],
            [fee],
          ],
          hint: "این مبلغ برگشت داده نمی‌شود.",
          items: [fee, { persianName: "مبلغ قابل پرداخت", value: "۱٬۲۰۰٬۰۰۰", unit: "ریال" }],
        }}
        confirmText="پرداخت"
      />
    </>
  );
}

/**
 * Asks through the hook's `ask` and through the plain functions `confirm` and `confirmDelete`.
 * Their results go through the same `show`, so they must share a shape.
 */
function Confirms() {
  // Shown in a text with a `testID`, so a test can read the result of a dialog.
  const [answer, setAnswer] = useState("");
  const ask = useConfirm();
  // The parameter type is derived from what `confirm` resolves to, so a change there is caught
  // here by the compiler. The answer is joined into one string, which begins with "true" after a
  // yes and "false" after a no.
  const show = ({ confirmed, reason }: Awaited<ReturnType<typeof confirm>>) => setAnswer(`${confirmed} ${reason}`);
  return (
    <>
      <SecondaryButton onPress={async () => show(await ask({ description: "این کار برگشت‌پذیر نیست." }))}>
        پرسش ساده
      </SecondaryButton>
      <SecondaryButton
        onPress={async () => show(await confirmDelete("با کلیک روی گزینه تایید، کارت شما به صورت دائمی حذف خواهد شد."))}
      >
        پرسش حذف
      </SecondaryButton>
      <SecondaryButton
        onPress={async () => {
          // The second question is not raised until the first promise has resolved, so the two
          // dialogs follow one another instead of opening together.
          const first = await confirm({ title: "پرسش نخست" });
          // If the first answer is no, `show` is not called and the text keeps the previous
          // answer.
          if (first.confirmed) show(await confirm({ title: "پرسش دوم", type: "destructive" }));
        }}
      >
        دو پرسش پیاپی
      </SecondaryButton>
      <Body2 testID="answer">{answer}</Body2>
    </>
  );
}

/**
 * The outer height bounds both frames, so they have something to scroll within. Without it they
 * could grow to the length of their content. One holds 8 lines and the other a list of 200 rows.
 */
function ScrollFrames() {
  return (
    <View style={{ height: vs(240), flexDirection: "row", gap: vs(16) }}>
      <ScrollableYStack style={{ gap: vs(8) }}>{lines(8)}</ScrollableYStack>
      <ScrollableFlashList
        data={Array.from({ length: 200 }, (_, at) => `ردیف ${at + 1}`)}
        renderItem={({ item }) => <Body1 style={{ padding: vs(8) }}>{item}</Body1>}
      />
    </View>
  );
}

/**
 * Draws headers without a real navigator by passing objects that have just `canGoBack` and
 * `goBack`.
 */
function Headers() {
  // Going back shows a toast instead of leaving the gallery, so the button can be pressed
  // repeatedly.
  const navigation = { canGoBack: () => true, goBack: () => toastService.info("برگشت") };
  // The first screen of a stack: `canGoBack` is overridden after the spread, while `goBack` is
  // kept. Putting the spread last would turn the answer back to true.
  const start = { ...navigation, canGoBack: () => false };
  return (
    <>
      <Heading2>سربرگ‌ها</Heading2>
      <StackHeader navigation={navigation} options={{ headerTitle: "انتقال وجه" }} />
      <StackHeader
        navigation={navigation}
        options={{
          headerTitle: "عنوانی که آن‌قدر بلند است که در یک خط جا نمی‌شود و باید بریده شود",
          // Supplies its own left element as a function, beside a title too long for one line, so
          // the space between them can be checked.
          headerLeft: () => <Bank />,
        }}
      />
      <StackHeader navigation={start} disableBackFallback options={{ headerTitle: "افتتاح حساب" }} />
      <Header right={<Card />} left={<Bank />} />
    </>
  );
}

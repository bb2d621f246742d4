import { yupResolver } from "@hookform/resolvers/yup";
import { useFocusEffect } from "expo-router";
import { type ComponentType, useCallback, useRef, useState } from "react";
import { FormProvider } from "react-hook-form";
import { StyleSheet } from "react-native";
import { useSendOnce } from "@/core/send-once";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { useAppForm } from "@/design/controls/form";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { BottomSheetFooter } from "@/design/frames/BottomSheetFooter";
import { BottomSheetMenu } from "@/design/frames/BottomSheetMenu";
import type { CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { PagedBottomSheet } from "@/design/frames/PagedBottomSheet";
import { PAGE_PX, vs } from "@/design/scale";
import { ConfigIcon } from "@/icons/ConfigIcon";
import { Plus } from "@/icons/Plus";
import { addFavoriteItem, type FavoriteFilter, type FavoriteItem } from "@/screens/favorites/api";
import { refreshLists, useGetFavoriteFiltersQuery } from "@/screens/favorites/queries";
import { Bill, BillTypeMenu } from "./Bill";
import { emptyForm, type FavoriteForm, schemas } from "./form";
import { Account, Card, Sheba } from "./InquiryForm";
import { Phone } from "./Phone";

type Kind = FavoriteFilter & Pick<FavoriteItem, "type">;

const TITLE = "افزودن علاقه‌مندی";

const fieldsOf: Record<Kind["type"], ComponentType<{ onOpenBillType: () => void }>> = {
  phone: Phone,
  iban: Sheba,
  account: Account,
  card: Card,
  bill: Bill,
};
const hasFields = (filter: FavoriteFilter): filter is Kind => Object.hasOwn(fieldsOf, filter.type);
const NEEDS_OWNER: Kind["type"][] = ["iban", "account", "card"];

/** The button under the favourites, with the sheet that asks what to keep and for its details. */
export function AddFavorite() {
  const sheet = useRef<CommonBottomSheetRef>(null);
  const filters = useGetFavoriteFiltersQuery();
  const [kind, setKind] = useState<Kind>();
  const [isChoosingBillType, setIsChoosingBillType] = useState(false);
  const form = useAppForm<FavoriteForm>({
    mode: "onChange",
    defaultValues: emptyForm,
    resolver: yupResolver(schemas[kind?.type ?? "phone"]),
  });
  const { reset } = form;
  const { sendOnce, isSending } = useSendOnce(addFavoriteItem, {
    doneText: "به علاقه‌مندی‌ها افزوده شد.",
    movesNoMoney: true,
    forget: () => {
      void refreshLists();
      sheet.current?.dismiss();
    },
    advice: "ممکن است علاقه‌مندی شما ذخیره شده باشد. پیش از افزودن دوباره آن، فهرست را ببینید.",
  });

  const start = useCallback(
    (chosen?: Kind) => {
      setKind(chosen);
      setIsChoosingBillType(false);
      reset(emptyForm);
    },
    [reset],
  );
  useFocusEffect(useCallback(() => start(), [start]));

  const save = async ({ description, value, subType, inquiry }: FavoriteForm) => {
    if (!kind) return;
    if (NEEDS_OWNER.includes(kind.type) && inquiry?.number !== value) {
      return form.setError("value", { message: "لطفا ابتدا استعلام کنید" }, { shouldFocus: true });
    }
    await sendOnce({ payload: { description, type: kind.type, value, subType: subType || undefined } });
  };
  const goBack = () => {
    if (isSending) return;
    if (isChoosingBillType) setIsChoosingBillType(false);
    else start();
  };

  const Fields = kind && fieldsOf[kind.type];
  const page = () => {
    if (isChoosingBillType) return <BillTypeMenu onChosen={() => setIsChoosingBillType(false)} />;
    if (Fields) {
      return (
        <LockedWhile busy={isSending} style={styles.fields}>
          <Fields onOpenBillType={() => setIsChoosingBillType(true)} />
        </LockedWhile>
      );
    }
    return (
      <OnceLoaded query={filters}>
        {(all) => (
          <BottomSheetMenu
            items={all.filter(hasFields).map((one) => ({
              title: one.persianName,
              icon: () => <ConfigIcon nameOrUrl={one.icon} />,
              onPress: () => start(one),
            }))}
          />
        )}
      </OnceLoaded>
    );
  };

  return (
    <>
      <ScreenFooter>
        <SecondaryButton
          icon={<Plus color="$primary" />}
          onPress={() => {
            start();
            sheet.current?.present();
          }}
        >
          {TITLE}
        </SecondaryButton>
      </ScreenFooter>
      <PagedBottomSheet
        ref={sheet}
        title={isChoosingBillType ? "نوع قبض" : (kind?.persianName ?? TITLE)}
        px={0}
        onBack={kind && goBack}
        onClose={() => start()}
        containerComponent={({ children }) => <FormProvider {...form}>{children}</FormProvider>}
        footerComponent={
          kind && !isChoosingBillType
            ? (props) => (
                <BottomSheetFooter {...props}>
                  <PrimaryButton
                    isLoading={isSending}
                    onPress={() => void form.handleSubmit(save)()}
                    style={styles.save}
                  >
                    ذخیره
                  </PrimaryButton>
                </BottomSheetFooter>
              )
            : undefined
        }
      >
        {page()}
      </PagedBottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  fields: { gap: vs(16), paddingHorizontal: PAGE_PX },
  save: { width: "100%" },
});

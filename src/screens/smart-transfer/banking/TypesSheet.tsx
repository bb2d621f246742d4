/*
 * Shows the transfer methods as rows in a bottom sheet and hands the type of the pressed row to
 * onChoose. It keeps no state of its own: the caller holds the sheet through `ref` and tells
 * through `pendingType` which choice is under way.
 */
import type { Ref } from "react";
import { StyleSheet, View } from "react-native";
import { toFaNum } from "@/core/format/numbers";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { TypeItem } from "@/design/frames/TypeItem";
import { vs } from "@/design/scale";
import { ChevronLeft } from "@/icons/ChevronLeft";
import type { TransferTypeEnum, TransferTypeOption } from "@/screens/smart-transfer/api";

interface TypesSheetProps {
  ref: Ref<CommonBottomSheetRef>;
  types: TransferTypeOption[];
  /** The method that is on its way to the bank. */
  pendingType?: TransferTypeEnum;
  onChoose: (type: TransferTypeEnum) => void;
}

/** The methods that the bank offers for a transfer, with their fees. */
export function TypesSheet({ ref, types, pendingType, onChoose }: TypesSheetProps) {
  return (
    <CommonBottomSheet ref={ref} title="روش انتقال" enabledContentSize>
      <View style={styles.list}>
        {types.map(({ type, typeInPersian, description, fee, enable }) => {
          const isPending = type === pendingType;
          // While one method is pending, all the others are disabled too, so that no second choice
          // starts beside it. The pending row itself stays enabled as long as the bank offers it.
          // Without a pending type `enable` alone decides, and a disabled row shows no fee.
          const isDisabled = !enable || (pendingType !== undefined && !isPending);
          return (
            <TypeItem
              key={type}
              title={typeInPersian}
              titleSuffix={isDisabled ? undefined : `کارمزد: ${toFaNum(fee)} ریال`}
              caption={description?.trim()}
              collapsible
              endIcon={ChevronLeft}
              disabled={isDisabled}
              isLoading={isPending}
              onPress={() => onChoose(type)}
            />
          );
        })}
      </View>
    </CommonBottomSheet>
  );
}

const styles = StyleSheet.create({ list: { gap: vs(8) } });

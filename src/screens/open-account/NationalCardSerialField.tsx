import { StyleSheet, View } from "react-native";
import * as yup from "yup";
import { sanitizeAlphaNumericEnglish } from "@/core/format/numbers";
import { ASSET_PREFIX } from "@/core/settings";
import "@/core/validation";
import { InputController, type InputControllerProps } from "@/design/controls/Input";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { vs } from "@/design/scale";
import { Body2 } from "@/design/text";
import { HelpButton } from "./HelpButton";

const LABEL = "سریال کارت ملی";
const MAX_LENGTH = 10;

export const nationalCardSerialNumberSchema = () =>
  yup
    .string()
    .matches(/^[A-Za-z0-9]+$/, "سریال کارت ملی معتبر نیست")
    .max(MAX_LENGTH)
    .required()
    .label(LABEL);

/** Binds `serialNumber`, and shows where the serial stands. */
export function NationalCardSerialField(props: Pick<InputControllerProps, "returnKeyType" | "onSubmitEditing">) {
  return (
    <View style={styles.row}>
      <View style={styles.field}>
        <InputController
          {...props}
          name="serialNumber"
          label={LABEL}
          placeholder="سریال کارت ملی را وارد کنید"
          helperText="این سریال در پشت کارت ملی، بالا سمت چپ قرار دارد"
          autoCapitalize="none"
          maxLength={MAX_LENGTH}
          normalizeText={sanitizeAlphaNumericEnglish}
        />
      </View>
      <View style={styles.help}>
        <HelpButton
          slots={{ iconProps: { color: "$B400" }, bottomSheetProps: { title: LABEL, enabledContentSize: true } }}
        >
          <View style={styles.sheet}>
            <MemoizeImage source={picture} contentFit="contain" style={styles.picture} />
            <Body2>سریال کارت ملی در پشت کارت ملی، بالا سمت چپ قرار دارد</Body2>
          </View>
        </HelpButton>
      </View>
    </View>
  );
}

const picture = `${ASSET_PREFIX}/images/national-card-back-serial.png`;

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "flex-start", gap: vs(8) },
  field: { flex: 1 },
  // In line with the box of the field, which stands under its label.
  help: { flexShrink: 0, marginTop: vs(28) },
  sheet: { gap: 12, paddingHorizontal: 24, paddingTop: 12 },
  picture: { width: "100%", height: vs(200) },
});

import { useEffect, useRef } from "react";
import { View } from "react-native";
import {
  getConfirmVariant,
  registerConfirmVariant,
  useConfirmStore,
  type ConfirmVariant,
  type ConfirmVariantProps,
} from "@/core/confirm";
import { ASSET_PREFIX } from "@/core/settings";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body2 } from "@/design/text";
import { BottomSheetFooter } from "./BottomSheetFooter";
import { CommonBottomSheet, type CommonBottomSheetRef } from "./CommonBottomSheet";
import { MemoizeImage } from "./MemoizeImage";
import type { SheetFooterProps } from "./sheet-parts";

/** The dialog of `confirm()`. The root mounts it once, inside `SheetProvider`. */
export function ConfirmHost() {
  const { isOpen, options, requestId, handleConfirm, handleCancel, onSheetClosed } = useConfirmStore();
  const sheet = useRef<CommonBottomSheetRef>(null);
  const shownRequest = useRef(0);

  useEffect(() => {
    if (isOpen) {
      // Presenting first reports the close of a dialog that still slides away, hence under its own id.
      sheet.current?.present();
      shownRequest.current = requestId;
    } else {
      sheet.current?.dismiss();
    }
  }, [isOpen, requestId]);

  const { Content, Footer, Container } = getConfirmVariant(options.type) ?? standardConfirmVariant;
  const variantProps: ConfirmVariantProps = {
    options,
    isOpen,
    onConfirm: () => handleConfirm(requestId),
    onCancel: () => handleCancel(requestId),
  };
  return (
    <CommonBottomSheet
      ref={sheet}
      title={options.title}
      onClose={() => onSheetClosed(shownRequest.current)}
      disableClose={!options.allowClose}
      disableBackdropClose={!options.allowClose}
      enabledContentSize
      containerComponent={({ children }) => (Container ? <Container>{children}</Container> : children)}
      footerComponent={(props) => <Footer {...props} {...variantProps} />}
    >
      <Content {...variantProps} />
    </CommonBottomSheet>
  );
}

function StandardContent({ options: { type, content, icon, description } }: Pick<ConfirmVariantProps, "options">) {
  const styles = useStyles();
  if (content) return content;
  const destructive = type === "destructive";
  return (
    <View style={styles.body}>
      {destructive && (icon ?? <MemoizeImage source={{ uri: deletePicture }} style={styles.picture} />)}
      {description ? (
        <Body2 style={[styles.description, destructive && styles.belowPicture]}>{description}</Body2>
      ) : null}
    </View>
  );
}

const deletePicture = `${ASSET_PREFIX}/icons/pages/interactive-card.svg`;

function StandardFooter({ options, onConfirm, onCancel, onHeightChange }: ConfirmVariantProps & SheetFooterProps) {
  const styles = useStyles();
  const destructive = options.type === "destructive";
  return (
    <BottomSheetFooter onHeightChange={onHeightChange}>
      <View style={styles.buttons}>
        {options.hideCancelButton ? null : (
          <SecondaryButton
            onPress={onCancel}
            color={destructive ? "$errorNormal" : "$primary"}
            style={[styles.button, destructive && styles.destructiveCancel]}
            hoverStyle={destructive && styles.destructiveCancelActive}
            focusStyle={destructive && styles.destructiveCancelActive}
          >
            {options.cancellationText}
          </SecondaryButton>
        )}
        <PrimaryButton
          onPress={onConfirm}
          style={[styles.button, destructive && styles.destructive]}
          hoverStyle={destructive && styles.destructive}
          pressStyle={destructive && styles.destructivePress}
          focusStyle={destructive && styles.destructivePress}
        >
          {options.confirmationText}
        </PrimaryButton>
      </View>
    </BottomSheetFooter>
  );
}

const standardConfirmVariant: ConfirmVariant = { Content: StandardContent, Footer: StandardFooter };
registerConfirmVariant("default", standardConfirmVariant);
registerConfirmVariant("destructive", standardConfirmVariant);

const useStyles = createStyles((theme) => ({
  body: { width: "100%", alignItems: "center", paddingBottom: vs(8) },
  picture: { width: vs(128), height: vs(128) },
  description: { textAlign: "center", paddingHorizontal: PAGE_PX },
  belowPicture: { paddingTop: vs(16) },
  buttons: { width: "100%", flexDirection: "row", gap: vs(12) },
  button: { flex: 1 },
  destructive: { backgroundColor: theme.errorNormal },
  destructivePress: { backgroundColor: theme.error400 },
  destructiveCancel: { borderColor: theme.errorNormal },
  destructiveCancelActive: { backgroundColor: theme.error1000 },
}));

import { type Href, router, Stack, useGlobalSearchParams, useSegments } from "expo-router";
import { useRef, useState } from "react";
import { View } from "react-native";
import { type AdtraceEvent, traceFail, traceIt } from "@/core/analytics";
import { DEFAULT_API_ERROR } from "@/core/api/client";
import { reportException } from "@/core/crash-reports";
import { usePress } from "@/core/press";
import { toastService } from "@/core/toast";
import { t } from "@/core/translations";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body2 } from "@/design/text";
import { stashDrawnSignatureUri } from "./drawn-signature";
import type { SignatureInkRef } from "./ink";
import { SignatureInk } from "./SignatureInk";

/** What a flow that counts its signatures calls them. */
export type SignatureTraceEvents = Record<"upload" | "done" | "error", AdtraceEvent>;

/** Lets the customer draw a signature, and brings it to the page below. */
export function DrawSignatureScreen({ traceEvents }: { traceEvents?: SignatureTraceEvents }) {
  const styles = useStyles();
  const ink = useRef<SignatureInkRef>(null);
  const [isEmpty, setIsEmpty] = useState(true);
  const { onePress, nextStep, isRunning } = usePress();
  const formRoute = `/${useSegments().slice(0, -1).join("/")}`;
  const params = useGlobalSearchParams();

  const save = async () => {
    try {
      const png = ink.current?.isEmpty() ? "" : await ink.current?.toBase64();
      if (!png) return toastService.error("لطفاً امضای خود را ترسیم کنید.");
      nextStep(() => {
        if (traceEvents) void traceIt(traceEvents.upload);
        stashDrawnSignatureUri(`data:image/png;base64,${png}`);
        // "Back" would lead past the form when this page was opened by its address or loaded again.
        router.dismissTo({ pathname: formRoute, params } as Href);
      });
    } catch (error) {
      reportException(error);
      if (traceEvents) void traceFail(traceEvents.error, error);
      toastService.error(DEFAULT_API_ERROR);
    }
  };

  return (
    <View style={styles.page}>
      {/* A stroke that begins at the edge must not drag the page away. */}
      <Stack.Screen options={{ headerTitle: t("openAccount:esign.drawTitle"), gestureEnabled: false }} />
      <View style={styles.content}>
        <Body2>{t("openAccount:esign.drawScreenDescription")}</Body2>
        <LockedWhile busy={isRunning} style={styles.paper}>
          <SignatureInk ref={ink} onStrokesChange={(drawing) => setIsEmpty(drawing.isEmpty)} />
        </LockedWhile>
      </View>
      <ScreenFooter style={styles.footer}>
        <SecondaryButton disabled={isEmpty || isRunning} onPress={() => ink.current?.clear()} style={styles.button}>
          {t("openAccount:esign.clear")}
        </SecondaryButton>
        <PrimaryButton
          disabled={isEmpty}
          isLoading={isRunning}
          onPress={() => void onePress(save)}
          style={styles.button}
        >
          {t("common:buttons.submitAndContinue")}
        </PrimaryButton>
      </ScreenFooter>
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  page: { flex: 1, backgroundColor: theme.B900 },
  content: { flex: 1, gap: vs(16), paddingVertical: vs(16), paddingHorizontal: PAGE_PX },
  paper: { flex: 1, borderWidth: 1, borderColor: theme.B800, borderRadius: vs(16), overflow: "hidden" },
  footer: { flexDirection: "row", gap: vs(16), backgroundColor: theme.background },
  button: { flex: 1 },
}));

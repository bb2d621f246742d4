/*
 * Lists the configured contacts, followed by a hint and the social media buttons, once the remote
 * configuration has loaded. All rows share one bottom sheet: a row with two offers stores its item
 * in chosen and presents the sheet, whose entries then share or copy that item. Closing the sheet
 * clears chosen again.
 */
import { Stack } from "expo-router";
import { useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { type ContactUsItem, useGetConfigsQuery } from "@/core/remote-config";
import { BottomSheetMenu } from "@/design/frames/BottomSheetMenu";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { HintAlert } from "@/design/frames/Alert";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { Copy } from "@/icons/Copy";
import { Share } from "@/icons/Share";
import { SocialMediaButtons } from "@/screens/menu/SocialMediaButtons";
import { ContactRow } from "./ContactRow";
import { copyContact, shareContact } from "./share-contact";

/** Every way to reach the bank. */
export function ContactUsPage() {
  const config = useGetConfigsQuery();
  const sheet = useRef<CommonBottomSheetRef>(null);
  // The item the sheet is about; undefined while no row has asked for it. The sheet's title falls
  // back to a general one in that case and also when the item's title is empty.
  const [chosen, setChosen] = useState<ContactUsItem>();

  // Returns the press handler for one menu entry. The handler holds the item of the render it was
  // made in, so clearing chosen as the sheet closes does not take the item away from a share or
  // copy already started.
  const runAndClose = (run: (item: ContactUsItem) => Promise<void>) => () => {
    // The promise is not awaited: the sheet is dismissed at once, even while the sharing or
    // copying goes on.
    if (chosen) void run(chosen);
    sheet.current?.dismiss();
  };

  return (
    <>
      <Stack.Screen options={{ headerTitle: "ارتباط با ما" }} />
      <OnceLoaded query={config}>
        {({ contactUs: { items = [], hint } = {} }) => (
          <ScrollableYStack style={styles.page}>
            <View>
              {items.map((item, at) => (
                <ContactRow
                  key={at}
                  item={item}
                  isLast={at === items.length - 1}
                  onMore={() => {
                    // The sheet has no item of its own, so it has to be told which row opened it.
                    setChosen(item);
                    sheet.current?.present();
                  }}
                />
              ))}
            </View>
            <HintAlert hint={hint} style={styles.hint} />
            <SocialMediaButtons style={styles.social} />
          </ScrollableYStack>
        )}
      </OnceLoaded>
      <CommonBottomSheet ref={sheet} title={chosen?.title || "موارد بیشتر"} px={0} onClose={() => setChosen(undefined)}>
        <BottomSheetMenu
          items={[
            { title: "اشتراک‌گذاری", icon: Share, onPress: runAndClose(shareContact) },
            { title: "کپی کردن", icon: Copy, onPress: runAndClose(copyContact) },
          ]}
        />
      </CommonBottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: vs(24), paddingTop: vs(8), paddingBottom: PAGE_PX },
  hint: { marginHorizontal: PAGE_PX },
  social: { gap: PAGE_PX },
});

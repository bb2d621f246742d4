import { createContext, useContext, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { announce } from "@/core/announce";
import { IS_DESKTOP, IS_WEB } from "@/core/platform";
import { ScreenSheet } from "@/design/frames/ScreenSheet";
import { useSheet } from "@/design/frames/sheet-screen";
import { WebPushBottomSheet } from "@/shell/web-push/WebPushBottomSheet";
import { HEADER_ACTIONS_HEIGHT } from "./HeaderActions";
import { HomeBottomSheetContent } from "./HomeBottomSheetContent";
import { HomeBottomSheetHandle, type HomeBottomSheetHandleProps } from "./HomeBottomSheetHandle";
import { HOME_HEADER_HEIGHT, HomeHeader } from "./HomeHeader";
import { useWalletData } from "./wallets";

/** Wallets in the header, services in the sheet over it. */
export function Home() {
  const { items } = useWalletData();
  const sheet = useSheet({ defaultSheetIndex: 1, persistKey: IS_DESKTOP ? undefined : "home", hasTabBar: true });
  const { animatedIndex, progress, availableHeight, sheetIndex, snapToIndex } = sheet;
  const fullHeaderHeight = HOME_HEADER_HEIGHT + HEADER_ACTIONS_HEIGHT;
  const onToggle = () => snapToIndex(sheetIndex === 0 ? 1 : 0);

  // A phone reads the name of a tab that is pressed. After the sign-in nobody has pressed one.
  useEffect(() => {
    if (!IS_WEB) announce("خانه");
  }, []);

  return (
    <View style={styles.screen}>
      <HomeHeader height={HOME_HEADER_HEIGHT} animatedIndex={animatedIndex} progress={progress} data={items} />
      <HandleContext value={{ animatedIndex, progress, onToggle, data: items }}>
        <ScreenSheet
          sheet={sheet}
          snapPoints={[
            Math.max(1, availableHeight - fullHeaderHeight),
            Math.max(1, availableHeight - HOME_HEADER_HEIGHT),
            "100%",
          ]}
          handleComponent={Handle}
          background="$background"
        >
          <HomeBottomSheetContent height={fullHeaderHeight} sheetIndex={sheetIndex} />
        </ScreenSheet>
      </HandleContext>
      <WebPushBottomSheet />
    </View>
  );
}

const HandleContext = createContext<HomeBottomSheetHandleProps | null>(null);

/** The sheet takes a component, not an element; one made anew with each drawing would lose its presses. */
function Handle() {
  const props = useContext(HandleContext);
  return props && <HomeBottomSheetHandle {...props} />;
}

const styles = StyleSheet.create({ screen: { flex: 1 } });

/*
 * Lays out the app's tabs, with their bar, their headers and the sheet of earlier chats. The
 * current path decides which header is drawn and which chat it names. The sheet is driven through
 * a ref, while its open state and the count of new chat requests are kept here and reach the
 * screens through AssistantContext. Each screen and its header compare their own route with the
 * navigator's chosen one, and go out of reach when another tab is in front.
 */
import { router, usePathname } from "expo-router";
import { BottomTabBar, type BottomTabBarButtonProps, Tabs } from "expo-router/js-tabs";
import { type ComponentType, useEffect, useRef, useState } from "react";
import { Keyboard, Pressable, View, type ViewStyle } from "react-native";
import { comingSoonNotice } from "@/core/service-actions";
import { CommonBottomSheet, type CommonBottomSheetRef } from "@/design/frames/CommonBottomSheet";
import { setBorderRadius, TABS_HEIGHT, vs } from "@/design/scale";
import { createStyles, useTheme } from "@/design/styles";
import { fonts } from "@/design/theme";
import { AiTabIcon } from "@/icons/AiTabIcon";
import { FanClubTabIcon } from "@/icons/FanClubTabIcon";
import { HomeTabIcon } from "@/icons/HomeTabIcon";
import { MerchantsTabIcon } from "@/icons/MerchantsTabIcon";
import { TiksaBankLogo } from "@/icons/TiksaBankLogo";
import { asPage } from "@/shell/root/ScreenErrorBoundary";
import { AssistantContext } from "./AssistantContext";
import { AssistantHeader, TabHeader } from "./TabHeader";

interface TabLayoutProps {
  /** The assistant's own parts of the header and of its history sheet. */
  ChatHeaderTitle: ComponentType<{ chatId: string }>;
  /**
   * Both callbacks close the sheet; onNewChat also leads to the start page.
   */
  ChatHistoryPanel: ComponentType<{ onClose: () => void; onNewChat: () => void }>;
}

export function TabLayout({ ChatHeaderTitle, ChatHistoryPanel }: TabLayoutProps) {
  const styles = useStyles();
  const theme = useTheme();
  const path = usePathname();
  // The slash in the second test keeps out paths that merely begin with the same letters, such as
  // "/airport".
  const isAssistant = path === "/ai" || path.startsWith("/ai/");
  // Only a chat's text page yields an id: "/ai/42/text" gives "42", with or without a slash at the
  // end, while "/ai" and "/ai/42" give undefined and so the start page's header.
  const chatId = /^\/ai\/([^/]+)\/text\/?$/.exec(path)?.[1];

  const history = useRef<CommonBottomSheetRef>(null);
  const [historyOpen, setHistoryOpen] = useState(false);
  const [newChatVersion, setNewChatVersion] = useState(0);

  // Going from "/ai/42/text" to "/ai/43/text" closes the sheet without the panel's help. A choice
  // that leaves the path as it is doesn't run this, so the panel has onClose for that.
  useEffect(() => {
    history.current?.dismiss();
  }, [path]);

  const showHistory = () => {
    // The keyboard may still be up from typing in a chat and would cover part of the full-height
    // sheet.
    Keyboard.dismiss();
    history.current?.present();
  };
  const startNewChat = () => {
    history.current?.dismiss();
    // When "/ai" is already open, the path doesn't change and the screen couldn't tell that a new
    // chat was asked for. The counter can: it goes from 0 to 1, then to 2. The updater form counts
    // quick presses one by one.
    setNewChatVersion((version) => version + 1);
    // Replaces the chat's entry instead of adding one on top of it.
    router.replace("/ai");
  };

  return (
    <AssistantContext value={{ historyOpen, newChatVersion }}>
      <Tabs
        // A browser's "back" leads home from every tab, as the key of a phone does.
        initialRouteName="home/index"
        backBehavior="initialRoute"
        screenLayout={({ children, route, navigation }) => (
          <View style={styles.page} {...reach(isChosen(route, navigation.getState()))}>
            {asPage({ children })}
          </View>
        )}
        tabBar={(props) => (
          <View role="navigation">
            <BottomTabBar {...props} />
          </View>
        )}
        screenOptions={({ navigation, route }) => ({
          // The name is read from the accessibility label, because the assistant's title is empty
          // to keep text from under its icon. The hidden index route has no label and falls back
          // to an empty string.
          header: ({ options: { tabBarAccessibilityLabel: title = "" } }) => (
            <View {...reach(isChosen(route, navigation.getState()))}>
              {isAssistant ? (
                <AssistantHeader
                  title={title}
                  chatId={chatId}
                  ChatTitle={ChatHeaderTitle}
                  onNewChat={startNewChat}
                  onHistory={showHistory}
                />
              ) : (
                <TabHeader title={title} />
              )}
            </View>
          ),
          animation: "shift",
          sceneStyle: [styles.scene, isChosen(route, navigation.getState()) ? null : leftBehind],
          tabBarStyle: styles.bar,
          tabBarIconStyle: styles.icon,
          tabBarLabelStyle: styles.label,
          tabBarLabelPosition: "below-icon",
          tabBarAllowFontScaling: false,
          tabBarActiveTintColor: theme.primary,
          tabBarInactiveTintColor: theme.placeholderColor,
          tabBarButton: TabButton,
          tabBarHideOnKeyboard: true,
        })}
      >
        <Tabs.Screen name="index" options={{ href: null }} />
        <Tabs.Screen
          name="home/index"
          options={{ ...named("خانه"), tabBarIcon: ({ color }) => <HomeTabIcon color={color} /> }}
        />
        <Tabs.Screen
          name="neobank"
          options={{
            ...named("حساب"),
            // The view box starts 3 units in and spans 42, so the logo is drawn without that
            // margin and fills the 24 points better beside the other icons.
            tabBarIcon: ({ color }) => <TiksaBankLogo size={24} viewBox="3 3 42 42" color={String(color)} />,
          }}
        />
        <Tabs.Screen
          name="ai"
          options={{
            title: "",
            tabBarAccessibilityLabel: "دستیار هوشمند",
            tabBarIconStyle: styles.assistantSlot,
            // Takes no colour from the bar, so the round button looks the same whether its tab is
            // chosen or not.
            tabBarIcon: () => (
              <View style={styles.assistant}>
                <AiTabIcon color="#ffffff" />
              </View>
            ),
          }}
          listeners={{
            // Always leads to the assistant's start page; by itself it would lead back to the chat that was open.
            tabPress: (event) => {
              event.preventDefault();
              router.navigate("/ai");
            },
          }}
        />
        <Tabs.Screen
          name="fan-club/index"
          options={{ ...named("هواداری"), tabBarIcon: ({ color }) => <FanClubTabIcon color={color} /> }}
        />
        <Tabs.Screen
          name="merchants"
          options={{ ...named("تیکسا بازار"), tabBarIcon: ({ color }) => <MerchantsTabIcon color={color} /> }}
          listeners={{
            // Without preventDefault the bar would switch to the market's page behind the notice.
            tabPress: (event) => {
              event.preventDefault();
              comingSoonNotice();
            },
          }}
        />
      </Tabs>
      <CommonBottomSheet
        ref={history}
        title="گفتگوها"
        snapPoints={["100%"]}
        disabledView
        onChange={(position) => setHistoryOpen(position !== -1)}
      >
        {({ header }) => (
          <View style={styles.history}>
            {header}
            <ChatHistoryPanel onClose={() => history.current?.dismiss()} onNewChat={startNewChat} />
          </View>
        )}
      </CommonBottomSheet>
    </AssistantContext>
  );
}

/** Without a label, an iPhone's screen reader adds an English "tab, 1 of 7", which counts hidden tabs too. */
const named = (title: string) => ({ title, tabBarAccessibilityLabel: title });

/**
 * Compares keys, not names, as a key belongs to one route entry. An index outside the list gives
 * false instead of an error.
 */
const isChosen = ({ key }: { key: string }, { routes, index }: { routes: { key: string }[]; index: number }) =>
  routes[index]?.key === key;

/**
 * In the browser a tab that was left stays where it was, but out of reach for presses, keyboard and screen reader: at
 * once, although it is hidden only after a moment, when the next tab has slid over it.
 */
const reach = (isInReach: boolean) => ({ inert: !isInReach });
/**
 * CSS keeps an element visible until a transition to hidden has run its time, so the old tab shows
 * for 150 ms more. The chosen tab gets null in place of this style, transition included, and
 * therefore appears at once.
 */
const leftBehind = { visibility: "hidden", transitionProperty: "visibility", transitionDuration: "150ms" } as ViewStyle;

/**
 * Passes on just the props named here; whatever else the bar hands over is dropped. Its own style
 * comes last, so it wins over the bar's margins and padding.
 */
function TabButton({ style, children, onPress, ...props }: BottomTabBarButtonProps) {
  const styles = useStyles();
  const { "aria-label": label, "aria-selected": isSelected, role } = props;
  return (
    <Pressable
      role={role}
      aria-label={label}
      aria-selected={isSelected}
      onPress={onPress}
      style={[style, styles.button]}
    >
      {children}
    </Pressable>
  );
}

/**
 * Sizes follow the screen through vs, but a label's font stops shrinking at 11: a scaled size of
 * 10 would still be drawn as 11.
 */
const useStyles = createStyles((theme) => ({
  scene: { flex: 1, backgroundColor: theme.background },
  page: { flex: 1 },
  bar: {
    height: TABS_HEIGHT,
    // The frame around all screens has already kept clear of the phone's lower edge.
    paddingBottom: 0,
    backgroundColor: theme.background,
    borderTopWidth: 1,
    borderColor: theme.borderColor,
    elevation: 0,
    boxShadow: "none",
  },
  icon: { height: 24 },
  label: { fontFamily: fonts.body, fontSize: Math.max(vs(13), 11), lineHeight: vs(20) },
  button: { justifyContent: "space-evenly", minHeight: "auto", margin: 0, padding: 0 },
  assistantSlot: { marginTop: -5, marginBottom: 0 },
  assistant: {
    width: vs(56),
    height: vs(56),
    alignItems: "center",
    justifyContent: "center",
    ...setBorderRadius(28),
    backgroundColor: theme.primary,
  },
  history: { flex: 1 },
}));

import { useFonts } from "expo-font";
import { Stack } from "expo-router";
import { View } from "react-native";

export default function RootLayout() {
  const [loaded, error] = useFonts({
    YekanBakh: require("../assets/fonts/Vazirmatn-FD-Regular.ttf"),
    YekanBakhSemiBold: require("../assets/fonts/Vazirmatn-FD-SemiBold.ttf"),
  });
  if (!loaded && !error) return null;
  return (
    <View style={{ flex: 1 }}>
      <Stack screenOptions={{ headerShown: false }} />
    </View>
  );
}

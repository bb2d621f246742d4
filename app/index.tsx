import { View } from "react-native";
import { Body2, Heading1 } from "@/design/text";

export default function Index() {
  return (
    <View style={{ padding: 16 }}>
      <Heading1>تیکسابانک</Heading1>
      <Body2>موجودی 1234567 ریال</Body2>
    </View>
  );
}

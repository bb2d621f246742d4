export { FlatList as SheetFlatList, ScrollView as SheetScrollView } from "react-native";

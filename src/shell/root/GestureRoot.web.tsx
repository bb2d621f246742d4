/** In the browser gestures need nothing around them, and the first page no gestures. */
export { View as GestureRoot } from "react-native";

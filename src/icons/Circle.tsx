import { Circle as Disc } from "react-native-svg";
import { plainIcon } from "./icon";

export const Circle = plainIcon((color) => <Disc cx="12" cy="12" r="12" fill={color} />);

// @ts-expect-error Only the web's React Native has it: it draws any element, with React Native's styles.
import { unstable_createElement as createElement } from "react-native";

const element = (name: string) => (props: object) => createElement(name, props);

/** Browsers know these by themselves. */
export const Circle = element("circle");
export const Defs = element("defs");
export const Ellipse = element("ellipse");
export const G = element("g");
export const LinearGradient = element("linearGradient");
export const Path = element("path");
export const Rect = element("rect");
export const Stop = element("stop");
/** In a row a browser would make a drawing smaller to give a long text more room. */
export const Svg = ({ style, ...props }: { style?: object }) =>
  createElement("svg", { ...props, style: [{ flexShrink: 0 }, style] });

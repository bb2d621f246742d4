/*
 * A disc of radius 12 centred on 12,12. The SVG shape is imported as Disc because the export takes
 * the name Circle.
 */
import { plainIcon } from "./icon";
import { Circle as Disc } from "./svg";

export const Circle = plainIcon((color) => <Disc cx="12" cy="12" r="12" fill={color} />);

import { Line, plainIcon } from "./icon";

export const ChevronRight = plainIcon((color) => <Line d="m9 6 6 6-6 6" color={color} />);

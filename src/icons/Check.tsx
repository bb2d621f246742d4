import { plainIcon } from "./icon";
import { Path } from "./svg";

/** The seal of a toast that reports success. */
export const Check = plainIcon((color) => (
  <Path
    fill={color}
    fillRule="evenodd"
    d="M19.39 15.06a3.7 3.7 0 0 1-4.33 4.33 3.7 3.7 0 0 1-6.12 0 3.7 3.7 0 0 1-4.33-4.33 3.7 3.7 0 0 1 0-6.12 3.7 3.7 0 0 1 4.33-4.33 3.7 3.7 0 0 1 6.12 0 3.7 3.7 0 0 1 4.33 4.33 3.7 3.7 0 0 1 0 6.12ZM9.13 11.67 11 13.54l4.07-4.07a.75.75 0 0 1 1.06 1.06l-4.6 4.6a.75.75 0 0 1-1.06 0l-2.4-2.4a.75.75 0 0 1 1.06-1.06Z"
  />
));

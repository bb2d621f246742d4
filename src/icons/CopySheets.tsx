import { plainIcon } from "./icon";
import { Path } from "./svg";

/** Two solid sheets, the one behind faded. */
export const CopySheets = plainIcon((color) => (
  <>
    <Path
      fill={color}
      d="M10.5 8h7a2.5 2.5 0 0 1 2.5 2.5v8a2.5 2.5 0 0 1-2.5 2.5h-7A2.5 2.5 0 0 1 8 18.5v-8A2.5 2.5 0 0 1 10.5 8Z"
    />
    <Path
      fill={color}
      fillOpacity={0.3}
      d="M6.5 3h7A2.5 2.5 0 0 1 16 5.5v1h-5.5a4 4 0 0 0-4 4V16A2.5 2.5 0 0 1 4 13.5v-8A2.5 2.5 0 0 1 6.5 3Z"
    />
  </>
));

import { crimsonIcon } from "./crimson";
import { Line } from "./icon";
import { Path } from "./svg";

export const Drop = crimsonIcon((paint) => (
  <>
    <Path
      fill={paint}
      fillOpacity={0.3}
      d="M7.5 19.42a7.2 7.2 0 0 0 9 0 6.6 6.6 0 0 0 1.56-8.54l-4.89-7.26a1.43 1.43 0 0 0-2.34 0l-4.9 7.26a6.6 6.6 0 0 0 1.57 8.54"
    />
    <Line
      color={paint}
      d="M7.5 19.42a7.2 7.2 0 0 0 9 0 6.6 6.6 0 0 0 1.56-8.54l-4.89-7.26a1.43 1.43 0 0 0-2.34 0l-4.9 7.26a6.6 6.6 0 0 0 1.57 8.54M8.75 14.5a3.3 3.3 0 0 0 2.5 3"
    />
  </>
));

import { crimsonIcon } from "./crimson";
import { Line } from "./icon";
import { Path } from "./svg";

export const Mobile = crimsonIcon((paint) => (
  <>
    <Path fill={paint} fillOpacity={0.15} d="M6.5 5.5h11v11h-11Z" />
    <Line
      color={paint}
      d="M8.5 2.75h7a2 2 0 0 1 2 2v14.5a2 2 0 0 1-2 2h-7a2 2 0 0 1-2-2V4.75a2 2 0 0 1 2-2M12 18.5h.01"
    />
  </>
));

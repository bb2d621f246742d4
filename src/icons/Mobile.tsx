/*
 * A phone outline over a 15% shade, both painted with one gradient.
 */
import { crimsonIcon } from "./crimson";

export const Mobile = crimsonIcon({
  shade: "M6.5 5.5h11v11h-11Z",
  opacity: 0.15,
  line: "M8.5 2.75h7a2 2 0 0 1 2 2v14.5a2 2 0 0 1-2 2h-7a2 2 0 0 1-2-2V4.75a2 2 0 0 1 2-2M12 18.5h.01",
});

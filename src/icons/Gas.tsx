import { crimsonIcon } from "./crimson";

const tank = "M7.5 16.5h9V19a2 2 0 0 1-2 2h-5a2 2 0 0 1-2-2v-2.5";

export const Gas = crimsonIcon({
  shade: tank,
  opacity: 0.2,
  line: `${tank}M5 16.5h14M12 7.56c1.4-1.98.1-4.69-.6-5.36 0 2.04-1.34 3.18-2.2 4.02a4.6 4.6 0 0 0-1.4 3.36c0 2.22 1.88 4.02 4.2 4.02s4.2-1.8 4.2-4.02c0-1.03-.74-2.64-1.4-3.36-1.25 2.02-1.95 2.02-2.8 1.34`,
});

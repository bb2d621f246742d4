import { lineIcon } from "./icon";

export const AboutUs = lineIcon("M12 8.5h.01M11 12h1v4h1M12 3c7.2 0 9 1.8 9 9s-1.8 9-9 9-9-1.8-9-9 1.8-9 9-9");

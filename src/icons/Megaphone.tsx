/*
 * Four separate solid pieces. The horn closes at 10,8, so m10 1.25 starts the small shape beside
 * it at 20,9.25.
 */
import { filled, plainIcon } from "./icon";

export const Megaphone = plainIcon(
  filled(
    "M8.5 8v7.5h-3A2.5 2.5 0 0 1 3 13v-2.5A2.5 2.5 0 0 1 5.5 8ZM10 8l6.7-4a1.2 1.2 0 0 1 1.8 1v13.5a1.2 1.2 0 0 1-1.8 1L10 15.5Zm10 1.25a2.75 2.75 0 0 1 0 5ZM5.5 17h3.25v2.75a1.625 1.625 0 0 1-3.25 0Z",
  ),
  { defaultColor: "#E38993" },
);

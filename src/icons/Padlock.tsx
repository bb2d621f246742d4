import { filled, plainIcon } from "./icon";

/** A solid padlock at the end of fields that can't be changed. */
export const Padlock = plainIcon(
  filled(
    "M12 3a5 5 0 0 1 5 5v2.1a3 3 0 0 1 2.5 2.9v5a3 3 0 0 1-3 3h-9a3 3 0 0 1-3-3v-5A3 3 0 0 1 7 10.1V8a5 5 0 0 1 5-5Zm0 1.75A3.25 3.25 0 0 0 8.75 8v2h6.5V8A3.25 3.25 0 0 0 12 4.75ZM12 13.5a1.5 1.5 0 0 0-.75 2.8v1.2a.75.75 0 0 0 1.5 0v-1.2a1.5 1.5 0 0 0-.75-2.8Z",
  ),
);

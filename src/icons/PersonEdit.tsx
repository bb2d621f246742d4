import { filled, plainIcon } from "./icon";

/** A person and a pencil: the badge that changes a photo. */
export const PersonEdit = plainIcon(
  filled(
    "M11 3a4.25 4.25 0 1 1 0 8.5A4.25 4.25 0 0 1 11 3Zm0 10.25c1.3 0 2.5.2 3.6.6L11.5 17a2 2 0 0 0-.55 1.05L10.5 20.5H5.5A2 2 0 0 1 3.5 18.5c0-3 3.4-5.25 7.5-5.25Zm8.9.6a1.6 1.6 0 0 1 2.25 2.25l-4.5 4.5a1 1 0 0 1-.5.27l-2.15.5a.5.5 0 0 1-.6-.6l.5-2.15a1 1 0 0 1 .27-.5Z",
  ),
  { defaultColor: "#FFF" },
);

import { Line, plainIcon } from "./icon";

/** The bank with a pediment, for rows that choose an account. */
export const BankBuilding = plainIcon((color) => (
  <>
    <Line
      d="m3 9 9-6 9 6v1.5H3V9m2.5 1.5V18m4.33-7.5V18m4.34-7.5V18m4.33-7.5V18M3 21v-1.5a1.5 1.5 0 0 1 1.5-1.5h15a1.5 1.5 0 0 1 1.5 1.5V21H3"
      color={color}
    />
    <Line d="M12 7.25h.01" color={color} strokeWidth={2} />
  </>
));

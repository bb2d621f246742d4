import { Line, plainIcon } from "./icon";

/** The wallet with a card in it, for rows that choose an account. */
export const Wallet = plainIcon((color) => (
  <>
    <Line
      color={color}
      d="M6 8h12a3 3 0 0 1 3 3v7a3 3 0 0 1-3 3H6a3 3 0 0 1-3-3v-7a3 3 0 0 1 3-3m-.5 0 9.2-4.2A2 2 0 0 1 17.5 5.6V8"
    />
    <Line color={color} fill={color} d="M16.5 14a.5.5 0 1 0 0 1 .5.5 0 0 0 0-1" />
  </>
));

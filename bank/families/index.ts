import type { Bank } from "../bank";
import type { Router } from "../http";
import { account } from "./account";
import { archive } from "./archive";
import { assistant } from "./assistant";
import { bills } from "./bills";
import { cardToMany } from "./card-to-many";
import { cards } from "./cards";
import { charity } from "./charity";
import { club } from "./club";
import { config } from "./config";
import { conversion } from "./conversion";
import { delivery } from "./delivery";
import { discovery } from "./discovery";
import { favorites } from "./favorites";
import { funds } from "./funds";
import { groupTransfer } from "./group-transfer";
import { iam } from "./iam";
import { info } from "./info";
import { league } from "./league";
import { loanOffers } from "./loan-offers";
import { loanRequests } from "./loan-requests";
import { loans } from "./loans";
import { metalGiftCards } from "./metal-gift-cards";
import { metals } from "./metals";
import { notifications } from "./notifications";
import { payment } from "./payment";
import { pictures } from "./pictures";
import { postal } from "./postal";
import { referral } from "./referral";
import { registration } from "./registration";
import { rules } from "./rules";
import { services } from "./services";
import { topUp } from "./top-up";
import { transactions } from "./transactions";
import { transfer } from "./transfer";
import { wallet } from "./wallet";

/** One module for each family of endpoints; each adds its routes and keeps what only it needs. */
export const families: ((router: Router, bank: Bank) => void)[] = [
  account,
  archive,
  assistant,
  bills,
  cardToMany,
  cards,
  charity,
  club,
  config,
  conversion,
  delivery,
  discovery,
  favorites,
  funds,
  groupTransfer,
  iam,
  info,
  league,
  loanOffers,
  loanRequests,
  loans,
  metalGiftCards,
  metals,
  notifications,
  payment,
  pictures,
  postal,
  referral,
  registration,
  rules,
  services,
  topUp,
  transactions,
  transfer,
  wallet,
];

/*
 * Turns a name that arrives as text into the component that draws it. The imports are gathered in
 * one object whose keys serve as the names, its entries are copied into a map once, when the
 * module loads, and getIconByName reads that map on each call. A name without an entry gives
 * undefined, and the caller decides what to show then. The imports are static, so the listed icons
 * load together with this module. The tests walk the same map and render each entry, so a newly
 * listed icon is covered without a test of its own.
 */
import type { ComponentType } from "react";
import { AboutUs } from "./AboutUs";
import { AI } from "./AI";
import { Aparat } from "./Aparat";
import { ArrowDown } from "./ArrowDown";
import { ArrowLeft } from "./ArrowLeft";
import { ArrowRight } from "./ArrowRight";
import { ArrowUp } from "./ArrowUp";
import { Bale } from "./Bale";
import { Bank } from "./Bank";
import { BankInfo } from "./BankInfo";
import { BuyAndSell } from "./BuyAndSell";
import { Card } from "./Card";
import { CardDelivery } from "./CardDelivery";
import { CardInfo } from "./CardInfo";
import { CardRotate } from "./CardRotate";
import { Cash } from "./Cash";
import {
  CheckboxOff,
  CheckboxOffDisabled,
  CheckboxOn,
  CheckboxOnDisabled,
  CheckboxPartial,
  CheckboxPartialDisabled,
} from "./Checkbox";
import { CheckCircle } from "./CheckCircle";
import { ChevronDown } from "./ChevronDown";
import { ChevronLeft } from "./ChevronLeft";
import { Clear } from "./Clear";
import { Club } from "./Club";
import { ContactsManagement } from "./ContactsManagement";
import { Copy } from "./Copy";
import { CreditWallet } from "./CreditWallet";
import { Cross } from "./Cross";
import { Cvv2 } from "./Cvv2";
import { DateRange } from "./DateRange";
import { DeactivateCard } from "./DeactivateCard";
import { Delete } from "./Delete";
import { Delivery } from "./Delivery";
import { Donators } from "./Donators";
import { Download } from "./Download";
import { Edit } from "./Edit";
import { Exchange } from "./Exchange";
import { Eye2 } from "./Eye2";
import { EyeOff2 } from "./EyeOff2";
import { Filter } from "./Filter";
import { FilterOn } from "./FilterOn";
import { FinanceMode } from "./FinanceMode";
import { Fingerprint } from "./Fingerprint";
import { Flip } from "./Flip";
import { Formal } from "./Formal";
import { Gift } from "./Gift";
import { Gift2 } from "./Gift2";
import { Gold } from "./Gold";
import { Golden } from "./Golden";
import { Help } from "./Help";
import type { IconProps } from "./icon";
import { Image } from "./Image";
import { Information } from "./Information";
import { Instagram } from "./Instagram";
import { InvestmentWallet } from "./InvestmentWallet";
import { Invitation } from "./Invitation";
import { InvitePhone } from "./InvitePhone";
import { IR } from "./IR";
import { Linkedin } from "./Linkedin";
import { Lock } from "./Lock";
import { Logout } from "./Logout";
import { Loyalty } from "./Loyalty";
import { Missions } from "./Missions";
import { More } from "./More";
import { NotificationSetting } from "./NotificationSetting";
import { OK } from "./OK";
import { OTP } from "./OTP";
import { Password1 } from "./Password1";
import { Password2 } from "./Password2";
import { PasswordSetting } from "./PasswordSetting";
import { PaymentGateway } from "./PaymentGateway";
import { PaymentList } from "./PaymentList";
import { PaymentTime } from "./PaymentTime";
import { Person } from "./Person";
import { Phone } from "./Phone";
import { Photo } from "./Photo";
import { Picture } from "./Picture";
import { Pin } from "./Pin";
import { Play } from "./Play";
import { Plus } from "./Plus";
import { Plus2 } from "./Plus2";
import { PostalCode } from "./PostalCode";
import { Processing } from "./Processing";
import { RadioButtonOff, RadioButtonOffDisabled, RadioButtonOn, RadioButtonOnDisabled } from "./RadioButton";
import { Receipt } from "./Receipt";
import { Refresh } from "./Refresh";
import { Refresh2 } from "./Refresh2";
import { RefreshCard } from "./RefreshCard";
import { Rial } from "./Rial";
import { Rules } from "./Rules";
import { Scanner } from "./Scanner";
import { Search } from "./Search";
import { Setting } from "./Setting";
import { SettingsAndAccount } from "./SettingsAndAccount";
import { Share } from "./Share";
import { Silver } from "./Silver";
import { Sound } from "./Sound";
import { Stop } from "./Stop";
import { SwapUp } from "./SwapUp";
import { Telegram } from "./Telegram";
import { Text } from "./Text";
import { Tick } from "./Tick";
import { ToDo } from "./ToDo";
import { UpToDate } from "./UpToDate";
import { Video } from "./Video";
import { VideoCameraSolid } from "./VideoCameraSolid";
import { VisibilityOff } from "./VisibilityOff";
import { VisibilityOn } from "./VisibilityOn";
import { Wallet2 } from "./Wallet2";
import { WalletSetting } from "./WalletSetting";
import { WalletTime } from "./WalletTime";
import { Warning } from "./Warning";
import { Withdraw } from "./Withdraw";
import { Youtube } from "./Youtube";
import { Z } from "./Z";

/**
 * Each key is at once an imported component and the name looked up: `Tick` here answers to "Tick".
 * Renaming an import therefore changes the accepted name too, unless key and value are written out
 * separately. The names can't be read off the components, because factories such as lineIcon
 * return a function called Icon every time. Being in the folder is not enough: Mobile and Star,
 * for example, aren't listed and can't be reached by name. On and off states of checkboxes and
 * radio buttons have entries of their own, so the name alone picks the drawing.
 */
const icons = {
  AboutUs,
  AI,
  Aparat,
  ArrowDown,
  ArrowLeft,
  ArrowRight,
  ArrowUp,
  Bale,
  Bank,
  BankInfo,
  BuyAndSell,
  Card,
  CardDelivery,
  CardInfo,
  CardRotate,
  Cash,
  CheckboxOff,
  CheckboxOffDisabled,
  CheckboxOn,
  CheckboxOnDisabled,
  CheckboxPartial,
  CheckboxPartialDisabled,
  CheckCircle,
  ChevronDown,
  ChevronLeft,
  Clear,
  Club,
  ContactsManagement,
  Copy,
  CreditWallet,
  Cross,
  Cvv2,
  DateRange,
  DeactivateCard,
  Delete,
  Delivery,
  Donators,
  Download,
  Edit,
  Exchange,
  Eye2,
  EyeOff2,
  Filter,
  FilterOn,
  FinanceMode,
  Fingerprint,
  Flip,
  Formal,
  Gift,
  Gift2,
  Gold,
  Golden,
  Help,
  Image,
  Information,
  Instagram,
  InvestmentWallet,
  Invitation,
  InvitePhone,
  IR,
  Linkedin,
  Lock,
  Logout,
  Loyalty,
  Missions,
  More,
  NotificationSetting,
  OK,
  OTP,
  Password1,
  Password2,
  PasswordSetting,
  PaymentGateway,
  PaymentList,
  PaymentTime,
  Person,
  Phone,
  Photo,
  Picture,
  Pin,
  Play,
  Plus,
  Plus2,
  PostalCode,
  Processing,
  RadioButtonOff,
  RadioButtonOffDisabled,
  RadioButtonOn,
  RadioButtonOnDisabled,
  Receipt,
  Refresh,
  Refresh2,
  RefreshCard,
  Rial,
  Rules,
  Scanner,
  Search,
  Setting,
  SettingsAndAccount,
  Share,
  Silver,
  Sound,
  Stop,
  SwapUp,
  Telegram,
  Text,
  Tick,
  ToDo,
  UpToDate,
  Video,
  VideoCameraSolid,
  VisibilityOff,
  VisibilityOn,
  Wallet2,
  WalletSetting,
  WalletTime,
  Warning,
  Withdraw,
  Youtube,
  Z,
};

/** Every icon that the server may name. A map, so that a name such as "constructor" finds nothing. */
export const iconRegistry = new Map<string, ComponentType<IconProps>>(Object.entries(icons));

/**
 * Names must match exactly, with no trimming or change of case: "Copy" finds its icon, while
 * "copy", " Copy" and an empty name give undefined. What comes back is a component to render, not
 * a finished element, and it is the same one on each call, so React can keep it mounted while the
 * name stays the same.
 */
export function getIconByName(name: string): ComponentType<IconProps> | undefined {
  // Reading `icons[name]` instead would also reach inherited members: "toString" would give a
  // function, pass a check for undefined and then be rendered as if it were an icon. The map holds
  // only the entries put into it, so lookups by a name from outside belong here and not on the
  // object.
  return iconRegistry.get(name);
}

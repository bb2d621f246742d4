/*
 * Every export of the text module must be a component, since each one is rendered here around its
 * own name and a line mixing Persian and Latin digits.
 */
import * as styles from "@/design/text";

export default function TextGallery() {
  return Object.entries(styles).map(([name, Style]) => <Style key={name}>{name}: موجودی حساب ۱۲۳ و 456 ریال</Style>);
}

import { Mobile } from "@/icons/Mobile";
import { FavoriteListItem, type FavoriteListItemProps } from "@/screens/favorites/FavoriteListItem";
import { getOperatorDefinitionFromPhone } from "./operators";

/** A saved mobile number with its operator's logo. */
export function SimFavoriteItem(props: FavoriteListItemProps) {
  const { description, value } = props.item;
  const operator = getOperatorDefinitionFromPhone(value);
  // Without a picture its name would stand further out than the others.
  const Logo = operator?.icon ?? Mobile;
  return <FavoriteListItem {...props} title={description || operator?.title || "شماره همراه"} iconLead={<Logo />} />;
}

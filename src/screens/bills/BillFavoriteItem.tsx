import { StyleSheet, View } from "react-native";
import { vs } from "@/design/scale";
import { Mobile } from "@/icons/Mobile";
import { IFavoriteType } from "@/screens/favorites/api";
import { FavoriteListItem, type FavoriteListItemProps } from "@/screens/favorites/FavoriteListItem";
import { getOperatorDefinitionFromPhone } from "@/screens/top-up/operators";

/** A saved bill or number under the customer's own title, and under no other. */
export function BillFavoriteItem(props: FavoriteListItemProps) {
  const { type, description, value } = props.item;
  const isNumber = type === IFavoriteType.PHONE;
  return (
    <FavoriteListItem
      {...props}
      title={description ?? ""}
      iconLead={isNumber ? <OperatorLogo phone={value} /> : undefined}
    />
  );
}

/** As wide as a bill's picture, so that the titles of a mixed list stand in one line. */
function OperatorLogo({ phone }: { phone: string }) {
  const Logo = getOperatorDefinitionFromPhone(phone)?.icon ?? Mobile;
  return (
    <View style={styles.logo}>
      <Logo />
    </View>
  );
}

const styles = StyleSheet.create({ logo: { width: vs(36), alignItems: "center" } });

/*
 * Lists the account and the customer's wallets as one group of radio buttons, each with its
 * balance. The account row is there from the start, while the wallets are replaced by a loading
 * row until their query has answered. The selected id belongs to the parent; a press reports null
 * for the account or the wallet's id as a string.
 */
import { View } from "react-native";
import { ChargeMethodRow } from "@/design/controls/ChargeMethodRow";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { BankBuilding } from "@/icons/BankBuilding";
import { Wallet } from "@/icons/Wallet";
import { useGetAccountBalanceQuery, useGetTiksaBankAccountQuery } from "@/screens/account/queries";
import { useGetOrdinaryWalletsQuery } from "@/screens/wallet/queries";

interface CategoriesProps {
  /** Null stands for the account. */
  walletId: string | null;
  onChange: (walletId: string | null) => void;
}

/** The sources that a transfer can draw on. */
export function Categories({ walletId, onChange }: CategoriesProps) {
  const account = useGetTiksaBankAccountQuery();
  const balance = useGetAccountBalanceQuery({ params: { availablePrice: true } });
  const wallets = useGetOrdinaryWalletsQuery();
  // The account counts as last just when the wallets have loaded as an empty list; while they
  // load, the length is undefined and the loading row ends the group. Wallet ids are turned into
  // strings both for reporting and comparing, so an id of 7 matches "7".
  return (
    <View role="radiogroup" aria-label="مبدا انتقال">
      <ChargeMethodRow
        icon={BankBuilding}
        title="حساب تِیکسابانک"
        description={account.data?.depositNumber}
        balance={balance.data?.balance}
        showBalance
        isBalanceLoading={account.isLoading || balance.isLoading}
        checked={walletId === null}
        isLast={wallets.data?.length === 0}
        onPress={() => onChange(null)}
      />
      <OnceLoaded
        query={wallets}
        compact
        loader={
          <ChargeMethodRow icon={Wallet} title="" showBalance isLoading checked={false} isLast onPress={() => {}} />
        }
      >
        {(list) =>
          list.map((wallet, at) => (
            <ChargeMethodRow
              key={wallet.id}
              icon={Wallet}
              title={wallet.title}
              description={wallet.description}
              balance={wallet.balance}
              showBalance
              checked={walletId === String(wallet.id)}
              isLast={at === list.length - 1}
              onPress={() => onChange(String(wallet.id))}
            />
          ))
        }
      </OnceLoaded>
    </View>
  );
}

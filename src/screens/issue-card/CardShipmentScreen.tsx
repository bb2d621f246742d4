import { type Href, router } from "expo-router";
import { type ReactNode, useState } from "react";
import { View } from "react-native";
import { useGetUserAddressesQuery } from "@/core/iam/queries";
import type { UserAddress } from "@/core/iam/types";
import { t } from "@/core/translations";
import { PrimaryButton, SecondaryButton } from "@/design/controls/Button";
import { Radiobutton } from "@/design/controls/Radiobutton";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { ChipButton } from "@/design/frames/ChipButton";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { Row } from "@/design/frames/Row";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { Skeleton } from "@/design/frames/Skeleton";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Body2, Body4 } from "@/design/text";
import { Pin } from "@/icons/Pin";
import { Plus } from "@/icons/Plus";
import { halves } from "@/design/frames/PicturePage";

interface CardShipmentScreenProps {
  stepper: ReactNode;
  newAddressHref: Href;
  continueLabel: string;
  /** Wins over the first address, also before the list holds it. An empty one leaves the choice to the customer. */
  initialAddressId?: string;
  isContinueLoading?: boolean;
  onContinue: (addressId: string) => void;
  secondaryButton?: ReactNode;
}

/** Asks where the card shall be delivered. */
export function CardShipmentScreen({
  stepper,
  newAddressHref,
  continueLabel,
  initialAddressId,
  isContinueLoading = false,
  onContinue,
  secondaryButton,
}: CardShipmentScreenProps) {
  const styles = useStyles();
  const query = useGetUserAddressesQuery();
  const addresses = query.data?.list ?? [];

  // A choice stands until there is another list, as after a new address.
  const [choice, setChoice] = useState({ id: "", list: query.data });
  const isChosen = choice.id && choice.list === query.data;
  const chosenId = isChosen ? choice.id : (initialAddressId ?? String(addresses[0]?.id ?? ""));
  const openForm = () => router.navigate(newAddressHref);

  return (
    <>
      {stepper}
      <ScrollableYStack>
        <Body2 style={styles.description}>{t("issueCard:shipment.description")}</Body2>
        <View style={styles.heading}>
          <Body1>آدرس تحویل کارت</Body1>
        </View>
        <OnceLoaded query={query} loader={<AddressCardSkeleton />}>
          {() =>
            addresses.length > 0 ? (
              <LockedWhile busy={isContinueLoading}>
                <View role="radiogroup" aria-label="آدرس تحویل کارت">
                  {addresses.map((address, at) => (
                    <AddressRow
                      key={address.id}
                      {...address}
                      isChosen={String(address.id) === chosenId}
                      isLast={at === addresses.length - 1}
                      onPress={() => setChoice({ id: String(address.id), list: query.data })}
                    />
                  ))}
                </View>
                <ChipButton icon={<Plus />} onPress={openForm} style={styles.chip}>
                  {t("issueCard:shipment.buttons.newAddress")}
                </ChipButton>
              </LockedWhile>
            ) : (
              <SecondaryButton onPress={openForm} style={styles.add}>
                افزودن آدرس
              </SecondaryButton>
            )
          }
        </OnceLoaded>
      </ScrollableYStack>
      <ScreenFooter style={styles.footer}>
        {secondaryButton}
        <PrimaryButton
          disabled={!chosenId}
          isLoading={isContinueLoading}
          onPress={() => onContinue(chosenId)}
          style={halves.goOn}
        >
          {continueLabel}
        </PrimaryButton>
      </ScreenFooter>
    </>
  );
}

interface AddressRowProps extends UserAddress {
  isChosen: boolean;
  isLast: boolean;
  onPress: () => void;
}

function AddressRow({ address, postalCode, isChosen, isLast, onPress }: AddressRowProps) {
  const styles = useStyles();
  return (
    <Row
      role="radio"
      aria-checked={isChosen}
      onPress={onPress}
      iconLead={<Pin />}
      button={<Radiobutton checked={isChosen} />}
      style={styles.address}
      containerProps={{ style: !isLast && styles.underlined }}
    >
      <Body2>{address}</Body2>
      <Body4 color="$textColorLight">کد پستی: {postalCode}</Body4>
    </Row>
  );
}

/** Stands in for an address. */
function AddressCardSkeleton() {
  const styles = useStyles();
  const circle = <Skeleton width={24} height={24} borderRadius={vs(12)} />;
  return (
    <Row iconLead={circle} button={circle} style={styles.address} containerProps={{ style: styles.underlined }}>
      <View style={styles.bars}>
        <Skeleton fullWidth height={24} borderRadius={4} />
        <Skeleton width={200} height={24} borderRadius={4} />
        <Skeleton width={75} height={14} borderRadius={4} />
      </View>
    </Row>
  );
}

const useStyles = createStyles((theme) => ({
  description: { paddingHorizontal: PAGE_PX, paddingTop: vs(8) },
  heading: { height: vs(48), justifyContent: "center", paddingHorizontal: PAGE_PX },
  address: { paddingHorizontal: PAGE_PX, marginBottom: vs(16) },
  underlined: { paddingBottom: vs(16), borderBottomWidth: 1, borderBottomColor: theme.B800 },
  bars: { gap: vs(4) },
  chip: { alignSelf: "flex-end", marginHorizontal: PAGE_PX },
  add: { marginHorizontal: PAGE_PX },
  footer: { flexDirection: "row", gap: PAGE_PX },
}));

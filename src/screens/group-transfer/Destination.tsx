import { Redirect, router, Stack } from "expo-router";
import { View } from "react-native";
import { inRials } from "@/core/format/numbers";
import { useParams } from "@/core/navigation";
import { t } from "@/core/translations";
import { PrimaryButton } from "@/design/controls/Button";
import { FormInputLabel } from "@/design/controls/FormInput";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { ListItemSkeleton } from "@/design/frames/ListItem";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { AccountsSkeleton, TypeItem, TypeItemBalance } from "@/design/frames/TypeItem";
import { UntilLoaded } from "@/design/frames/UntilLoaded";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body, Caption } from "@/design/text";
import { useGetTiksaBankAccountQuery } from "@/screens/account/queries";
import { DeleteRecipientIcon } from "./DeleteRecipientIcon";
import { DestinationForm } from "./DestinationForm";
import { useGetGroupTransferRecipientsQuery, useIsChangingRecipients } from "./queries";
import { GroupRecipientItem } from "./GroupRecipientItem";

/** Where the money comes from, and everybody who gets some. */
export function Destination() {
  const styles = useStyles();
  const { type = "", trackingId = "" } = useParams();
  const account = useGetTiksaBankAccountQuery();
  const group = useGetGroupTransferRecipientsQuery({ trackingId });
  const isChanging = useIsChangingRecipients();
  if (!trackingId) return <Redirect href="/home" />;

  // What was listed before a change that may have happened is no list of who gets money.
  const isSettled = !group.isFetching && !group.isError && !isChanging;
  const hasRecipients = Boolean(group.data?.recipients?.length);
  const isReady = isSettled && hasRecipients && Boolean(account.data);
  return (
    <>
      <Stack.Screen options={{ headerTitle: "انتقال گروهی" }} />
      <ScrollableYStack style={styles.page}>
        <Caption>مبدا و مقاصد خود را انتخاب کنید.</Caption>
        <View style={styles.section}>
          <FormInputLabel>مبدا</FormInputLabel>
          {account.isFetching ? (
            <AccountsSkeleton itemsCount={1} />
          ) : (
            <OnceLoaded query={account}>
              {({ title, depositNumber, balance }) => (
                <TypeItem
                  open
                  title={title || "حساب"}
                  caption={`شماره حساب: ${depositNumber}`}
                  titleSuffix={<TypeItemBalance balance={balance} />}
                />
              )}
            </OnceLoaded>
          )}
        </View>
        <View style={styles.section}>
          <FormInputLabel>مقصدها</FormInputLabel>
          {group.isFetching ? <ListItemSkeleton itemsCount={1} /> : null}
          {/* The rows only hide: the removal of another one may still be running in them. */}
          <View style={group.isFetching ? styles.hidden : styles.section}>
            {group.isError ? (
              <UntilLoaded query={group} compact />
            ) : (
              <OnceLoaded query={group}>
                {({ recipients = [] }) =>
                  recipients.length > 0 ? (
                    recipients.map(({ recipientName, recipientIdentifier, amount, fee }, at) => (
                      <GroupRecipientItem
                        key={`${recipientIdentifier}-${at}`}
                        name={recipientName}
                        lines={[
                          `شماره شبا: ${recipientIdentifier}`,
                          `مبلغ انتقال: ${inRials(amount)}`,
                          `کارمزد: ${inRials(fee)}`,
                        ]}
                        endAdornment={
                          recipientIdentifier ? (
                            <DeleteRecipientIcon
                              trackingId={trackingId}
                              recipientIdentifier={recipientIdentifier}
                              recipientName={recipientName}
                            />
                          ) : null
                        }
                      />
                    ))
                  ) : (
                    <Body color="$grey7" style={styles.empty}>
                      مقصدی انتخاب نشده است.
                    </Body>
                  )
                }
              </OnceLoaded>
            )}
          </View>
        </View>
      </ScrollableYStack>
      <ScreenFooter style={styles.footer}>
        <DestinationForm trackingId={trackingId} />
        <PrimaryButton
          disabled={!isReady}
          onPress={() =>
            router.navigate({
              pathname: "/group-transfer/[type]/confirmation",
              params: { type, trackingId },
            })
          }
        >
          {t("common:buttons.continue")}
        </PrimaryButton>
      </ScreenFooter>
    </>
  );
}

const useStyles = createStyles(() => ({
  page: { paddingTop: vs(16), paddingHorizontal: PAGE_PX, gap: vs(16) },
  section: { gap: vs(8) },
  hidden: { display: "none" },
  empty: { paddingVertical: vs(24), textAlign: "center" },
  footer: { gap: vs(8) },
}));

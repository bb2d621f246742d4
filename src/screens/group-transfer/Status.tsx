import { router, Stack } from "expo-router";
import { StyleSheet } from "react-native";
import { inRials } from "@/core/format/numbers";
import { useParams } from "@/core/navigation";
import { t } from "@/core/translations";
import { PrimaryButton } from "@/design/controls/Button";
import { FormInputLabel } from "@/design/controls/FormInput";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { Chip } from "@/design/frames/Chip";
import { ListItemSkeleton } from "@/design/frames/ListItem";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { useTheme } from "@/design/styles";
import { Caption } from "@/design/text";
import { groupTransferState, type GroupTransferState } from "./api";
import { useGetGroupTransferStatusQuery } from "./queries";
import { GroupRecipientItem } from "./GroupRecipientItem";

/** How each transfer of a performed group is getting on. */
export function Status() {
  const { id = "" } = useParams();
  const status = useGetGroupTransferStatusQuery({ groupId: id });
  const isRefreshing = status.isFetching || (status.isError && status.data);
  return (
    <>
      <Stack.Screen options={{ headerTitle: "وضعیت تراکنش گروهی" }} />
      <ScrollableYStack style={styles.page}>
        <Caption>در صورت خطا در تراکنش، تراکنش را مجددا انجام دهید</Caption>
        <FormInputLabel>وضعیت هر تراکنش</FormInputLabel>
        {isRefreshing ? <ListItemSkeleton itemsCount={2} /> : null}
        {status.isFetching ? null : (
          <OnceLoaded query={status}>
            {(recipients) =>
              recipients.map(({ recipientName, recipientIdentifier, amount, fee, state }, at) => (
                <GroupRecipientItem
                  key={at}
                  name={recipientName}
                  lines={[recipientIdentifier, inRials(amount), inRials(fee)]}
                  endAdornment={<StateChip state={state} />}
                />
              ))
            }
          </OnceLoaded>
        )}
        <Caption color="$secondary600">
          شما همچنین می‌توانید تراکنش‌های این لیست را از قسمت تاریخچه تراکنش‌ها مشاهده نمایید.
        </Caption>
      </ScrollableYStack>
      <ScreenFooter>
        <PrimaryButton onPress={() => router.replace("/home")}>{t("common:buttons.returnToHome")}</PrimaryButton>
      </ScreenFooter>
    </>
  );
}

const states = {
  CREATED: { label: "ایجاد شده", color: "B400" },
  INITIATED: { label: "درحال پردازش", color: "B400" },
  SUCCESSFUL: { label: "موفق", color: "success700" },
  SUCCEEDED: { label: "موفق", color: "success700" },
  FAILED: { label: "ناموفق", color: "primary700" },
  PROCESSING: { label: "درحال بررسی", color: "O100" },
} as const satisfies Record<GroupTransferState, unknown>;

function StateChip({ state }: { state: string }) {
  const theme = useTheme();
  const known = groupTransferState(state);
  if (!known) {
    return (
      <Chip style={styles.plain}>
        <Chip.Text>{state}</Chip.Text>
      </Chip>
    );
  }
  const { label, color } = states[known];
  return (
    <Chip style={{ backgroundColor: theme[color] }}>
      <Chip.Text color="$white">{label}</Chip.Text>
    </Chip>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: vs(16), paddingHorizontal: PAGE_PX, gap: vs(8) },
  plain: { backgroundColor: "transparent" },
});

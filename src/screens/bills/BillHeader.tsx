import { Stack } from "expo-router";
import { ArchiveServiceTypeEnum } from "@/screens/archive/api";
import { ArchiveHeaderButton } from "@/screens/archive/ArchiveHeaderButton";

/** The header of every page where a bill payment starts. */
export function BillHeader({ title }: { title: string }) {
  return <Stack.Screen options={{ headerTitle: title, headerLeft: PaidBills }} />;
}

const PaidBills = () => <ArchiveHeaderButton serviceType={ArchiveServiceTypeEnum.BILL} />;

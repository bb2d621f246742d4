import { Stack } from "expo-router";
import { goBackOr } from "@/core/navigation";
import { usePress } from "@/core/press";
import { useConfig } from "@/core/remote-config";
import { IconButton } from "@/design/controls/Button";
import { Cross } from "@/icons/Cross";
import { useServices } from "@/shell/services/useServices";
import { MenuContent } from "./MenuContent";

/** The customer's own page: who they are, and what the server lists for them. */
export function Menu() {
  const { getLinkAction } = useServices();
  const { onePress } = usePress();
  const items = useConfig()?.menu?.items ?? [];

  return (
    <>
      <Stack.Screen
        options={{
          headerTitle: "تنظیمات",
          headerBackVisible: false,
          headerLeft: () => (
            <IconButton aria-label="بستن" onPress={() => goBackOr("/")}>
              <Cross />
            </IconButton>
          ),
        }}
      />
      <MenuContent
        items={items.map(({ key, title, icon, action }) => {
          const open = getLinkAction({ ...action, name: key, persianName: title });
          return { title, icon, action: () => void onePress(open) };
        })}
      />
    </>
  );
}

import { Stack } from "expo-router";
import { IconButton } from "@/design/controls/Button";
import { TiksaBankLogo } from "@/icons/TiksaBankLogo";

/** The logo in the place of title and back arrow. */
export function LogoHeader() {
  return (
    <Stack.Screen
      options={{
        headerTitle: () => null,
        headerRight: () => (
          <IconButton>
            <TiksaBankLogo />
          </IconButton>
        ),
      }}
    />
  );
}

/*
 * Keeps whom a one-time code went to in state above the signed-out pages, so that the page sending
 * a code and the page taking it share it through context.
 */
import { Stack } from "expo-router";
import { type ContextType, useState } from "react";
import { IconButton } from "@/design/controls/Button";
import StatusBar from "@/design/StatusBar";
import { TiksaBankLogo } from "@/icons/TiksaBankLogo";
import { SectionLayout } from "@/shell/SectionLayout";
import { CodeReceiverContext } from "./code-receiver";

/** The logo in the place of title and back arrow. */
const logoHeader = {
  headerRight: () => (
    <IconButton>
      <TiksaBankLogo />
    </IconButton>
  ),
};

/** The signed-out part of the app. */
export function AuthLayout() {
  // useState's pair fits the context's value as it is, and is forgotten when this layout unmounts.
  const receiver: ContextType<typeof CodeReceiverContext> = useState({});
  return (
    <CodeReceiverContext value={receiver}>
      <StatusBar />
      <SectionLayout>
        <Stack.Screen name="login/index" options={logoHeader} />
        <Stack.Screen name="registration/index" options={logoHeader} />
      </SectionLayout>
    </CodeReceiverContext>
  );
}

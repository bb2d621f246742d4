import { Stack } from "expo-router";
import { useGetConfigsQuery } from "@/core/remote-config";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { ESignForm, type ESignFormProps } from "./ESignForm";

interface ESignScreenProps extends Omit<ESignFormProps, "drawSignatureEnabled"> {
  title: string;
}

/**
 * Asks for the customer's signature: a photo of it or, where the bank allows that, a drawing. The flow around it says
 * what becomes of the uploaded file, and has a `DrawSignatureScreen` at "/draw" below this page.
 */
export function ESignScreen({ title, ...form }: ESignScreenProps) {
  return (
    <>
      <Stack.Screen options={{ headerTitle: title }} />
      <OnceLoaded query={useGetConfigsQuery()}>
        {({ featureFlags }) => (
          <ESignForm {...form} drawSignatureEnabled={featureFlags?.drawSignature?.enabled === true} />
        )}
      </OnceLoaded>
    </>
  );
}

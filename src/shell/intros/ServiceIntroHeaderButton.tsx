import { IconButton } from "@/design/controls/Button";
import { Help } from "@/icons/Help";
import { useIntro } from "./IntroProvider";
import type { IntroKey } from "./seen";

/** The help button in the header of a service's screen: explains the service again. */
export function ServiceIntroHeaderButton({ introKey }: { introKey: IntroKey }) {
  const { handleOpen } = useIntro();
  return (
    <IconButton aria-label="راهنما" onPress={() => void handleOpen({ key: introKey, acknowledgeOnly: true })}>
      <Help color="$P200" />
    </IconButton>
  );
}

import { type ReactNode, useState } from "react";
import { StyleSheet } from "react-native";
import { PrimaryButton } from "@/design/controls/Button";
import { ScreenFooter } from "@/design/controls/ScreenFooter";
import { LockedWhile } from "@/design/frames/LockedWhile";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { ScrollableYStack } from "@/design/frames/ScrollableYStack";
import { PAGE_PX, vs } from "@/design/scale";
import { Body2 } from "@/design/text";
import type { CardTemplate } from "@/screens/cards/api";
import type { useGetCardTemplatesQuery } from "@/screens/cards/queries";
import { type CardSlide, Slider } from "./CardDesignSlider";

interface DesignPageProps {
  query: ReturnType<typeof useGetCardTemplatesQuery>;
  stepper: ReactNode;
  text: string;
  /** What stands under the carousel while a design is chosen. */
  describe?: (design: CardTemplate) => ReactNode;
  buttonText: string;
  isBusy?: boolean;
  /** Gets the code of the chosen design. */
  onSubmit: (code: string) => void;
}

/** Lets the customer choose how the card looks. */
export function DesignPage({ query, stepper, ...choice }: DesignPageProps) {
  return (
    <>
      {stepper}
      <OnceLoaded query={query}>{({ templates = [] }) => <DesignChoice {...choice} designs={templates} />}</OnceLoaded>
    </>
  );
}

function DesignChoice({
  designs,
  text,
  describe,
  buttonText,
  isBusy = false,
  onSubmit,
}: Omit<DesignPageProps, "query" | "stepper"> & { designs: CardTemplate[] }) {
  const [selectedIndex, setSelectedIndex] = useState(0);
  const [isMoving, setIsMoving] = useState(false);
  const slides: CardSlide[] = designs
    .filter(({ selectable }) => selectable !== false)
    .map((design) => ({
      id: design.code,
      image: design.frontImage,
      backImage: design.backImage,
      title: design.title,
      description: describe?.(design),
    }));
  const code = slides[selectedIndex]?.id;
  return (
    <>
      <ScrollableYStack>
        <Body2 style={styles.text}>{text}</Body2>
        <LockedWhile busy={isBusy}>
          <Slider
            items={slides}
            selectedIndex={selectedIndex}
            onChange={setSelectedIndex}
            onDraggingChange={setIsMoving}
          />
        </LockedWhile>
      </ScrollableYStack>
      <ScreenFooter>
        <PrimaryButton
          disabled={!code || isMoving}
          isLoading={isBusy || isMoving}
          onPress={() => code && onSubmit(code)}
        >
          {buttonText}
        </PrimaryButton>
      </ScreenFooter>
    </>
  );
}

const styles = StyleSheet.create({ text: { paddingHorizontal: PAGE_PX, paddingVertical: vs(16) } });

/*
 * Draws one choice of a radio group and the placeholder that stands for it during loading. The
 * choice keeps no state: the parent says whether it is checked and reacts to the press.
 */
import { View } from "react-native";
import { Radiobutton } from "@/design/controls/Radiobutton";
import { Row } from "@/design/frames/Row";
import { Skeleton } from "@/design/frames/Skeleton";
import { vs } from "@/design/scale";
import { Body1, Body2 } from "@/design/text";

interface CategoryItemProps {
  title: string;
  checked: boolean;
  onPress: () => void;
}

export function CategoryItem({ title, checked, onPress }: CategoryItemProps) {
  // A component picked at run time needs a capitalised name, or JSX would take it for a built-in
  // element.
  const Title = checked ? Body1 : Body2;
  return (
    <Row role="radio" aria-checked={checked} onPress={onPress} button={<Radiobutton checked={checked} />}>
      <Title>{title}</Title>
    </Row>
  );
}

/** In the place of a category that loads. */
export function CategoryItemSkeleton() {
  // Text on one side, button on the other, as in the real row; a radius of half its side makes the
  // second block round.
  return (
    <View style={{ flexDirection: "row", alignItems: "center", justifyContent: "space-between", height: vs(48) }}>
      <Skeleton width={120} height={20} borderRadius={vs(4)} />
      <Skeleton width={24} height={24} borderRadius={vs(12)} style={{ marginHorizontal: vs(12) }} />
    </View>
  );
}

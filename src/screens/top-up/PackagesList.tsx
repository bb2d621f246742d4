import { useState } from "react";
import { View } from "react-native";
import { toFaNum } from "@/core/format/numbers";
import { IconButton } from "@/design/controls/Button";
import { AnimatedLoader } from "@/design/frames/Loaders";
import { Row } from "@/design/frames/Row";
import { ScrollableFlashList } from "@/design/frames/ScrollableFlashList";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Body1, Body4 } from "@/design/text";
import { ChevronLeft } from "@/icons/ChevronLeft";
import type { InternetChargePackage } from "./api";

interface PackagesListProps {
  packages: InternetChargePackage[];
  /** The package that is being ordered; meanwhile none can be pressed. */
  orderedId: string | undefined;
  onSelect: (id: string) => void;
}

const STEP = 30;

/** Shows some at first, and more as the customer nears the end. */
export function PackagesList({ packages, orderedId, onSelect }: PackagesListProps) {
  const [limit, setLimit] = useState(STEP);
  return (
    <ScrollableFlashList
      data={packages.slice(0, limit)}
      extraData={orderedId}
      keyExtractor={({ id }) => id}
      renderItem={({ item, index }) => (
        <PackageItem
          item={item}
          isLast={index === packages.length - 1}
          disabled={orderedId !== undefined}
          isSubmitting={item.id === orderedId}
          onSelect={onSelect}
        />
      )}
      onEndReached={() => setLimit((last) => Math.min(last + STEP, Math.max(STEP, packages.length)))}
      onEndReachedThreshold={0.5}
      contentContainerStyle={{ paddingBottom: PAGE_PX }}
    />
  );
}

interface PackageItemProps {
  item: InternetChargePackage;
  isLast: boolean;
  disabled: boolean;
  isSubmitting: boolean;
  onSelect: (id: string) => void;
}

function PackageItem({ item, isLast, disabled, isSubmitting, onSelect }: PackageItemProps) {
  const styles = useStyles();
  return (
    <View style={[styles.item, disabled && !isSubmitting && styles.waiting]}>
      <Row
        disabled={disabled}
        aria-busy={isSubmitting}
        onPress={() => onSelect(item.id)}
        style={styles.row}
        button={
          <View style={styles.price}>
            <Body1>
              {toFaNum(item.priceNumber)} <Body4 color="$textColorLight">ریال</Body4>
            </Body1>
            <IconButton>{isSubmitting ? <AnimatedLoader mode="dark" /> : <ChevronLeft />}</IconButton>
          </View>
        }
      >
        <View style={styles.texts}>
          <Body1 numberOfLines={2}>{item.name.trim()}</Body1>
          <Body4 color="$textColorLight">با احتساب مالیات</Body4>
        </View>
      </Row>
      <View style={[styles.separator, isLast && styles.hidden]} />
    </View>
  );
}

const useStyles = createStyles((theme) => ({
  item: { paddingHorizontal: vs(4) },
  waiting: { opacity: 0.5 },
  row: { paddingVertical: vs(16) },
  texts: { paddingRight: PAGE_PX, gap: vs(4) },
  price: { flexDirection: "row", alignItems: "center", gap: vs(4), paddingStart: vs(8) },
  separator: { height: 1, marginHorizontal: vs(12), backgroundColor: theme.B800 },
  hidden: { backgroundColor: "transparent" },
}));

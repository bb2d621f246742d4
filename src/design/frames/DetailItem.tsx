import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { vs } from "@/design/scale";
import { directionOf } from "@/design/styles";
import { Body1, Body4 } from "@/design/text";
import { Row, type RowProps } from "./Row";
import { Skeleton } from "./Skeleton";

interface DetailItemProps extends RowProps {
  title: string;
  /** One that holds a button takes `accessible={false}`. */
  value: ReactNode;
  /** Behind a value that is a text. */
  unit?: string;
  /** Stands beside the label: a button that copies or explains. */
  titleAction?: ReactNode;
}

/**
 * A label and its value on one line, or one below the other when they are long. A phone's screen reader says both at one
 * stop.
 */
export function DetailItem({ title, value, unit, titleAction, ...row }: DetailItemProps) {
  const label = <Body4 color="$textColorLight">{title}</Body4>;
  return (
    <Row accessible={!titleAction && !row.button} {...row}>
      <View style={styles.detail}>
        {titleAction ? (
          <View style={styles.label}>
            {label}
            {titleAction}
          </View>
        ) : (
          label
        )}
        {typeof value === "string" ? <DetailValue value={value} unit={unit} /> : value}
      </View>
    </Row>
  );
}

export function DetailValue({ value, unit }: { value: string; unit?: string }) {
  return (
    <Body1 style={directionOf(value + (unit ?? ""))}>
      {value}
      {unit ? <Body4 color="$textColorLight"> {unit}</Body4> : null}
    </Body1>
  );
}

interface DetailItemSkeletonProps extends Omit<RowProps, "children"> {
  titleWidth?: number;
  valueWidth?: number;
  titleHeight?: number;
  valueHeight?: number;
}

export function DetailItemSkeleton({
  titleWidth = vs(100),
  valueWidth = vs(120),
  titleHeight = vs(20),
  valueHeight = vs(20),
  ...props
}: DetailItemSkeletonProps) {
  return (
    <Row {...props}>
      <View style={styles.detail}>
        <Skeleton width={titleWidth} height={titleHeight} borderRadius={vs(4)} />
        <Skeleton width={valueWidth} height={valueHeight} borderRadius={vs(4)} />
      </View>
    </Row>
  );
}

const styles = StyleSheet.create({
  detail: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: vs(32),
    rowGap: vs(8),
    minHeight: vs(24),
  },
  label: { flexDirection: "row", alignItems: "center", gap: vs(8) },
});

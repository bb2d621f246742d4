import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import { captureRef } from "react-native-view-shot";
import { createStyles, useTheme } from "@/design/styles";
import { Path, Svg } from "@/icons/svg";
import { frameOf, pathOf, PEN_WIDTH, type SignatureInkProps, type Stroke } from "./ink";

interface Ink {
  strokes: Stroke[];
  current: Stroke;
}
const blank: Ink = { strokes: [], current: [] };

/** Paper for a finger. */
export function SignatureInk({ ref, onStrokesChange }: SignatureInkProps) {
  const styles = useStyles();
  const { black } = useTheme();
  // The stroke under the finger is apart from the others, so that a move draws it only.
  const [{ strokes, current }, setInk] = useState<Ink>(blank);
  const isEmpty = strokes.length === 0;
  const drawing = useRef<View>(null);

  const tell = useEffectEvent(() => onStrokesChange({ isEmpty }));
  useEffect(() => tell(), [isEmpty]);

  useImperativeHandle(ref, () => ({
    clear: () => setInk(blank),
    isEmpty: () => isEmpty,
    toBase64: async () => {
      const picture = await captureRef(drawing, { format: "png", quality: 1, result: "base64" });
      return picture.replace(/\s/g, "");
    },
  }));

  const pen = Gesture.Pan()
    .withTestId("pen")
    .runOnJS(true)
    .minDistance(0)
    // The middle between two fingers would jump.
    .maxPointers(1)
    .shouldCancelWhenOutside(false)
    .onBegin(({ x, y }) => setInk((ink) => ({ ...ink, current: [{ x, y }] })))
    .onUpdate(({ x, y }) => setInk((ink) => ({ ...ink, current: [...ink.current, { x, y }] })))
    .onFinalize(() =>
      setInk((ink) => (ink.current.length > 0 ? { strokes: [...ink.strokes, ink.current], current: [] } : ink)),
    );

  const line = { stroke: black, strokeWidth: PEN_WIDTH, strokeLinecap: "round", strokeLinejoin: "round" } as const;
  const { left, top, width, height } = frameOf(strokes);
  return (
    <GestureDetector gesture={pen}>
      <View accessible role="img" aria-label="امضا" style={styles.paper}>
        {isEmpty ? null : (
          <View ref={drawing} collapsable={false} style={[styles.drawing, { left, top, width, height }]}>
            <Svg width={width} height={height} viewBox={`${left} ${top} ${width} ${height}`} fill="none">
              <Path {...line} d={strokes.map(pathOf).join("")} />
            </Svg>
          </View>
        )}
        <Svg style={StyleSheet.absoluteFill} fill="none">
          <Path {...line} d={pathOf(current)} />
        </Svg>
      </View>
    </GestureDetector>
  );
}

const useStyles = createStyles((theme) => ({
  paper: { flex: 1, overflow: "hidden", backgroundColor: theme.white },
  drawing: { position: "absolute", backgroundColor: theme.white },
}));

import { useEffect, useEffectEvent, useImperativeHandle, useRef, type PointerEvent } from "react";
import { useTheme } from "@/design/styles";
import { frameOf, pathOf, PEN_WIDTH, type SignatureInkProps, type Stroke } from "./ink";

/** The picture for the bank is sharp also when the screen is not. */
const EXPORT_SCALE = 3;

/** Paper for a finger, a pen or the mouse. */
export function SignatureInk({ ref, onStrokesChange }: SignatureInkProps) {
  const { white, black } = useTheme();
  const paper = useRef<HTMLCanvasElement>(null);
  const strokes = useRef<Stroke[]>([]);
  /** Of the touch that draws; others, as of a resting hand, leave no trace. */
  const pointer = useRef<number>(undefined);

  /** Draws what lies in the frame, over the whole canvas. */
  const draw = (canvas: HTMLCanvasElement, { left, top, width }: ReturnType<typeof frameOf>) => {
    const context = canvas.getContext("2d");
    if (!context) return;
    const scale = canvas.width / width;
    context.setTransform(1, 0, 0, 1, 0, 0);
    context.fillStyle = white;
    context.fillRect(0, 0, canvas.width, canvas.height);
    context.setTransform(scale, 0, 0, scale, -left * scale, -top * scale);
    Object.assign(context, { strokeStyle: black, lineWidth: PEN_WIDTH, lineCap: "round", lineJoin: "round" });
    context.stroke(new Path2D(strokes.current.map(pathOf).join("")));
  };
  const redraw = () => {
    const canvas = paper.current;
    if (canvas) draw(canvas, { left: 0, top: 0, width: canvas.clientWidth, height: canvas.clientHeight });
  };

  const fit = useEffectEvent((canvas: HTMLCanvasElement) => {
    canvas.width = Math.round(canvas.clientWidth * window.devicePixelRatio);
    canvas.height = Math.round(canvas.clientHeight * window.devicePixelRatio);
    redraw();
  });
  useEffect(() => {
    const canvas = paper.current;
    if (!canvas) return;
    const observer = new ResizeObserver(() => fit(canvas));
    observer.observe(canvas);
    return () => observer.disconnect();
  }, []);

  useImperativeHandle(ref, () => ({
    clear: () => {
      strokes.current = [];
      redraw();
      onStrokesChange({ isEmpty: true });
    },
    isEmpty: () => strokes.current.length === 0,
    toBase64: async () => {
      const frame = frameOf(strokes.current);
      const canvas = document.createElement("canvas");
      canvas.width = frame.width * EXPORT_SCALE;
      canvas.height = frame.height * EXPORT_SCALE;
      draw(canvas, frame);
      return canvas.toDataURL("image/png").replace(/^.*,/, "");
    },
  }));

  const follow = ({ currentTarget, nativeEvent, pointerId }: PointerEvent<HTMLCanvasElement>) => {
    if (pointerId !== pointer.current) return;
    const { left, top } = currentTarget.getBoundingClientRect();
    // A browser hands over one event for each frame; the finger has been at more places.
    const places = nativeEvent.getCoalescedEvents?.() ?? [];
    for (const { clientX, clientY } of places.length > 0 ? places : [nativeEvent]) {
      strokes.current.at(-1)?.push({ x: clientX - left, y: clientY - top });
    }
    redraw();
  };
  const begin = (event: PointerEvent<HTMLCanvasElement>) => {
    if (pointer.current !== undefined || event.button !== 0) return;
    pointer.current = event.pointerId;
    event.currentTarget.setPointerCapture(event.pointerId);
    strokes.current.push([]);
    follow(event);
  };
  const end = ({ pointerId }: PointerEvent) => {
    if (pointerId !== pointer.current) return;
    pointer.current = undefined;
    onStrokesChange({ isEmpty: strokes.current.length === 0 });
  };

  return (
    <canvas
      ref={paper}
      role="img"
      aria-label="امضا"
      style={{ width: "100%", height: "100%", touchAction: "none", cursor: "crosshair" }}
      onPointerDown={begin}
      onPointerMove={follow}
      onLostPointerCapture={end}
    />
  );
}

import { HEADER_HEIGHT, vs } from "@/design/scale";

export interface Size {
  width: number;
  height: number;
}

interface Rectangle extends Size {
  x: number;
  y: number;
}

/** Header, footer and texts stay clear of the frame. */
const ROOM_ABOVE_AND_BELOW = 78 + HEADER_HEIGHT + 88 + 100;
const ROOM_BESIDE = 64;

/** The frame for the document, as large as the window lets it be, in the middle of the camera's picture. */
export function scanFrame(window: Size, area: Size, ratio: number): Rectangle {
  const maxWidth = vs(window.width - ROOM_BESIDE);
  const maxHeight = vs(window.height - ROOM_ABOVE_AND_BELOW);
  const width = Math.min(maxWidth, maxHeight * ratio);
  const height = Math.min(maxHeight, maxWidth / ratio);
  return { x: (area.width - width) / 2, y: (area.height - height) / 2, width, height };
}

const within = (value: number, min: number, max: number) => Math.max(min, Math.min(value, max));

/** What lies inside the frame, in pixels of a picture that covers the area. */
export function cropToFrame(picture: Size, area: Size, frame: Rectangle) {
  const scale = Math.min(picture.width / area.width, picture.height / area.height);
  const left = (picture.width - area.width * scale) / 2;
  const top = (picture.height - area.height * scale) / 2;
  const originX = within(Math.round(frame.x * scale + left), 0, picture.width - 1);
  const originY = within(Math.round(frame.y * scale + top), 0, picture.height - 1);
  return {
    originX,
    originY,
    width: within(Math.round(frame.width * scale), 1, picture.width - originX),
    height: within(Math.round(frame.height * scale), 1, picture.height - originY),
  };
}

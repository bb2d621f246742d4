/*
 * The frame's m0-13 counts from the stem's end at y 16, so lengthening the stem shifts the frame.
 */
import { lineIcon } from "./icon";

export const AboutUs = lineIcon("M12 8h.01M12 11.5V16m0-13c7.2 0 9 1.8 9 9s-1.8 9-9 9-9-1.8-9-9 1.8-9 9-9");

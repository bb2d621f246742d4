export interface Spot {
  x: number;
  y: number;
}

const FINGER = 48;

/** Whether one finger could have hit both while it meant to tap the same thing twice. */
export const isSameSpot = (one: Spot, other: Spot | undefined) =>
  other !== undefined && Math.hypot(one.x - other.x, one.y - other.y) < FINGER;

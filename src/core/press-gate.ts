import { isSameSpot, type Spot } from "./press-spot";

const { default: Pressability } = require("react-native/Libraries/Pressability/Pressability") as PressabilityModule;

/** What React Native's buttons and pressable texts share; the package describes no types for it. */
interface PressabilityModule {
  default: { prototype: { _createEventHandlers: () => PressHandlers } };
}
interface PressHandlers {
  onStartShouldSetResponder: (event: { nativeEvent: { pageX: number; pageY: number } }) => boolean;
  /** Runs for screen readers and keyboards. */
  onClick: (event: unknown) => void;
}

let isShut = false;
let lastPress: Spot | undefined;

/** While it is shut, nothing can be pressed where the last press was, nor without a finger. */
export function shutPressGate(shut: boolean) {
  isShut = shut;
}

// A view around the screens could take the touches instead, but then no finger could scroll what lies inside it.
const { _createEventHandlers } = Pressability.prototype;
Pressability.prototype._createEventHandlers = function () {
  const { onStartShouldSetResponder, onClick, ...handlers } = _createEventHandlers.call(this);
  const takesTouch: typeof onStartShouldSetResponder = (event) => {
    if (event) {
      const touch = { x: event.nativeEvent.pageX, y: event.nativeEvent.pageY };
      if (isShut && isSameSpot(touch, lastPress)) return false;
      lastPress = touch;
    }
    return onStartShouldSetResponder(event);
  };
  return {
    ...handlers,
    onStartShouldSetResponder: Object.assign(takesTouch, onStartShouldSetResponder),
    onClick: (event) => {
      if (!isShut) onClick(event);
    },
  };
};

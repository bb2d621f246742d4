import { forgetPress, isSecondPress, notePress } from "./press-rest";

const { default: Pressability } = require("react-native/Libraries/Pressability/Pressability") as PressabilityModule;

/** What React Native's buttons and pressable texts share; the package describes no types for it. */
interface PressabilityModule {
  default: { prototype: Pressability };
}
interface Pressability {
  /** Empty once the button is gone. */
  _config: object;
  _createEventHandlers: () => PressHandlers;
}
interface PressHandlers {
  onStartShouldSetResponder: (event: { nativeEvent: { pageX: number; pageY: number } }) => boolean;
  onResponderTerminate: (event: unknown) => void;
  /** Runs for screen readers and keyboards. */
  onClick: (event: unknown) => void;
}

// A view around the screens could take the touches instead, but then no finger could scroll what lies inside it.
const { _createEventHandlers } = Pressability.prototype;
Pressability.prototype._createEventHandlers = function () {
  const { onStartShouldSetResponder, onResponderTerminate, onClick, ...handlers } = _createEventHandlers.call(this);
  const isStillThere = () => Object.keys(this._config).length > 0;
  const takesTouch: typeof onStartShouldSetResponder = (event) => {
    if (!event || !onStartShouldSetResponder(event)) return onStartShouldSetResponder(event);
    const spot = { x: event.nativeEvent.pageX, y: event.nativeEvent.pageY };
    if (isSecondPress(spot)) return false;
    notePress(spot, isStillThere);
    return true;
  };
  return {
    ...handlers,
    onStartShouldSetResponder: Object.assign(takesTouch, onStartShouldSetResponder),
    onResponderTerminate: (event) => {
      forgetPress();
      onResponderTerminate(event);
    },
    onClick: (event) => {
      if (isSecondPress(undefined)) return;
      notePress(undefined, isStillThere);
      onClick(event);
    },
  };
};

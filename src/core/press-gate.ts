import { forgetPress, isSecondPress, notePress } from "./press-rest";

const { default: Pressability } = require("react-native/Libraries/Pressability/Pressability") as PressabilityModule;

/** What React Native's buttons and pressable texts share; the package describes no types for it. */
interface PressabilityModule {
  default: { prototype: Pressability };
}
interface Pressability {
  /** Empty once the button is gone. */
  _config: { disabled?: boolean | null };
  configure: (config: Pressability["_config"]) => void;
  _createEventHandlers: () => PressHandlers;
}
interface PressHandlers {
  onStartShouldSetResponder: (event: { nativeEvent: { pageX: number; pageY: number } }) => boolean;
  onResponderTerminate: (event: unknown) => void;
  /** Runs for screen readers and keyboards. */
  onClick: (event: unknown) => void;
}

/** When each button could first be pressed: one that was disabled is as new as one that has just been drawn. */
const since = new WeakMap<object, number>();

function look() {
  const now = Date.now();
  return { has: (button: object) => (since.get(button) ?? now) <= now };
}

const { configure, _createEventHandlers } = Pressability.prototype;
Pressability.prototype.configure = function (config) {
  if (!since.has(this) || this._config.disabled) since.set(this, Date.now());
  configure.call(this, config);
};

// A view around the screens could take the touches instead, but then no finger could scroll what lies inside it.
Pressability.prototype._createEventHandlers = function () {
  const { onStartShouldSetResponder, onResponderTerminate, onClick, ...handlers } = _createEventHandlers.call(this);
  const isStillThere = () => Object.keys(this._config).length > 0;
  const takesTouch: typeof onStartShouldSetResponder = (event) => {
    if (!event || !onStartShouldSetResponder(event)) return onStartShouldSetResponder(event);
    const spot = { x: event.nativeEvent.pageX, y: event.nativeEvent.pageY };
    if (isSecondPress(spot, this)) return false;
    notePress(spot, isStillThere, look);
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
      if (isSecondPress(undefined, this)) return;
      notePress(undefined, isStillThere, look);
      onClick(event);
    },
  };
};

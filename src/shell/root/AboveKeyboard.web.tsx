/** A browser shrinks its window. */
export { Fragment as AboveKeyboard } from "react";

import { lazy, type ReactElement } from "react";

const Text = lazy(() => import("./text"));

/** Each section shows one family of components in its states, at /gallery/<name>. */
export const sections = new Map<string, ReactElement>([["text", <Text key="text" />]]);

import { Redirect } from "expo-router";

/** The entry screen knows where to go. */
export function NotFoundScreen() {
  return <Redirect href="/" />;
}

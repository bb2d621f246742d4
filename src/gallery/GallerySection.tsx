/*
 * Draws the one gallery section that the route's `section` param names.
 */
import { Redirect, useLocalSearchParams } from "expo-router";
import { createElement, Suspense } from "react";
import { ScrollView } from "react-native";
import { PAGE_PX, vs } from "@/design/scale";
import { sections } from "./sections";

export default function GallerySection() {
  const { section = "" } = useLocalSearchParams<{ section: string }>();
  const content = sections.get(section);
  // A name that the map doesn't hold leads back to the root route.
  if (!content) return <Redirect href="/" />;
  // `Suspense` has no fallback, so nothing shows in its place while the content suspends.
  return (
    <ScrollView contentContainerStyle={{ padding: PAGE_PX, gap: vs(16) }} keyboardShouldPersistTaps="handled">
      <Suspense>{createElement(content)}</Suspense>
    </ScrollView>
  );
}

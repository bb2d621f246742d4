/*
 * Lists the keys of `sections` as links, in the map's own order. Each link passes its key as the
 * `section` param, by which `GallerySection` finds the content in the same map.
 */
import { Link } from "expo-router";
import { ScrollView } from "react-native";
import { PAGE_PX } from "@/design/scale";
import { Body1 } from "@/design/text";
import { sections } from "./sections";

export default function GalleryIndex() {
  return (
    <ScrollView contentContainerStyle={{ padding: PAGE_PX, gap: 12 }}>
      {[...sections.keys()].map((section) => (
        <Link key={section} href={{ pathname: "/gallery/[section]", params: { section } }}>
          <Body1>{section}</Body1>
        </Link>
      ))}
    </ScrollView>
  );
}

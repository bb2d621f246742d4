import { Stack } from "expo-router";
import { StyleSheet, View } from "react-native";
import { PagedList } from "@/design/frames/PagedList";
import { PAGE_PX } from "@/design/scale";
import type { CharityRecord } from "./api";
import { CharityTile } from "./CharityTile";
import { useTiksaYariCharitiesInfiniteQuery } from "./queries";

/** Pairs of our own: the list's columns would begin at the left in browsers. */
const pairsOf = (charities: CharityRecord[]) =>
  charities.flatMap((charity, at) => (at % 2 === 0 ? [[charity, charities[at + 1]]] : []));

/** All charities that take gifts. */
export function TiksaYariCharities() {
  const query = useTiksaYariCharitiesInfiniteQuery();
  return (
    <>
      <Stack.Screen options={{ headerTitle: "خیریه‌ها" }} />
      <PagedList
        query={query}
        rows={query.data && pairsOf(query.data)}
        keyExtractor={([first], at) => `${first?.id}-${at}`}
        renderItem={({ item: pair }) => (
          <View style={styles.pair}>
            {pair.map((charity, at) => (
              <View key={at} style={styles.half}>
                {charity ? <CharityTile charity={charity} width="100%" /> : null}
              </View>
            ))}
          </View>
        )}
        contentContainerStyle={styles.list}
        empty={null}
        canRefresh
      />
    </>
  );
}

const styles = StyleSheet.create({
  list: { paddingTop: PAGE_PX, paddingHorizontal: PAGE_PX },
  pair: { flexDirection: "row", gap: PAGE_PX, paddingBottom: PAGE_PX },
  half: { flex: 1 },
});

import { useEffect, useState } from "react";
import { flushSync } from "react-dom";
import { StyleSheet, Text, View } from "react-native";
import { Row } from "@/design/frames/Row";
import { Body1, Body4, Caption } from "@/design/text";

const rows = Array.from({ length: 600 }, (_, at) => at);

/** The app's own row, and what it draws, written with nothing but React Native. */
const lists = {
  ours: () =>
    rows.map((at) => (
      <Row key={at}>
        <Body1>سارا محمدی</Body1>
        <Body4>مبلغ انتقال</Body4>
        <Caption>{at}</Caption>
      </Row>
    )),
  plain: () =>
    rows.map((at) => (
      <View key={at} style={styles.row}>
        <View style={styles.row}>
          <View style={styles.content}>
            <Text style={styles.title}>سارا محمدی</Text>
            <Text style={styles.text}>مبلغ انتقال</Text>
            <Text style={styles.text}>{at}</Text>
          </View>
        </View>
      </View>
    )),
};

/** Mounts the lists by turns and shows the milliseconds that each takes, as the middle of many. */
export default function Rows() {
  const [shown, setShown] = useState<keyof typeof lists>();
  const [result, setResult] = useState("");

  useEffect(() => {
    const times: Record<keyof typeof lists, number[]> = { ours: [], plain: [] };
    const timer = setTimeout(() => {
      for (let run = 0; run < 21; run++) {
        for (const name of ["ours", "plain"] as const) {
          const started = performance.now();
          flushSync(() => setShown(name));
          document.body.getBoundingClientRect();
          times[name].push(performance.now() - started);
          flushSync(() => setShown(undefined));
        }
      }
      const middle = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)];
      setResult(JSON.stringify({ ours: middle(times.ours), plain: middle(times.plain) }));
    });
    return () => clearTimeout(timer);
  }, []);

  return <View testID="result">{shown ? lists[shown]() : <Text>{result}</Text>}</View>;
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center" },
  content: { flex: 1 },
  title: { fontSize: 14, lineHeight: 24, fontWeight: "600", color: "#323232" },
  text: { fontSize: 12, lineHeight: 20, color: "#323232" },
});

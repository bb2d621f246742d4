import { LocaleProvider } from "expo-router";
import type { ReactNode } from "react";
import { StyleSheet, View, type ViewProps } from "react-native";

// `start` and `end` in styles follow the nearest `dir`, a property that only the web's View knows.
const rightToLeft = { dir: "rtl" } as ViewProps;

export function RightToLeft({ children }: { children: ReactNode }) {
  return (
    <LocaleProvider direction="rtl">
      <View {...rightToLeft} style={styles.page}>
        {children}
      </View>
    </LocaleProvider>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

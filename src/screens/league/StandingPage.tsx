import { Stack, useFocusEffect } from "expo-router";
import { type ReactNode, useCallback, useState } from "react";
import { FormProvider, useWatch } from "react-hook-form";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { useParams } from "@/core/navigation";
import { Autocomplete } from "@/design/controls/Autocomplete";
import { useAppForm } from "@/design/controls/form";
import { GradientToggleGroupItem, ToggleGroup } from "@/design/controls/ToggleGroup";
import { MemoizeImage } from "@/design/frames/MemoizeImage";
import { OnceLoaded } from "@/design/frames/OnceLoaded";
import { PAGE_PX, vs } from "@/design/scale";
import { createStyles } from "@/design/styles";
import { Fixtures, FixturesSkeleton, FutureFixtures } from "./Fixtures";
import { useGetLeaguesQuery } from "./queries";
import { Standings } from "./Standings";
import { StandingsSkeleton } from "./StandingsSkeleton";

const tabs = [
  ["CURRENT_TABLE", "جدول"],
  ["PAST_RESULTS", "نتایج"],
  ["NEXT_WEEK_SCHEDULE", "هفته بعد"],
] as const;

/** The football leagues: how the teams stand, how they have played, and when they play next. */
export function StandingPage() {
  const styles = useStyles();
  const asked = useParams().tab || "CURRENT_TABLE";
  const [tab, setTab] = useState(asked);
  const query = useGetLeaguesQuery();
  const leagues = query.data ?? [];
  const { id: firstId, name: firstName } = leagues[0] ?? {};
  const form = useAppForm({ defaultValues: { leagueId: "", leagueIdLabel: "" } });
  const { reset } = form;
  const chosenId = useWatch({ control: form.control, name: "leagueId" });

  useFocusEffect(useCallback(() => setTab(asked), [asked]));
  useFocusEffect(
    useCallback(() => {
      if (firstId) reset({ leagueId: firstId, leagueIdLabel: firstName });
    }, [firstId, firstName, reset]),
  );

  return (
    <FormProvider {...form}>
      <Stack.Screen options={{ headerTitle: "جدول لیگ" }} />
      <View style={styles.page}>
        <View style={styles.choices}>
          <Autocomplete
            name="leagueId"
            label="لیگ"
            disableClearable
            isLoading={query.isLoading}
            disabled={!query.data}
            options={leagues.map(({ id, name, imagePath }) => ({
              value: id,
              label: name,
              icon: <MemoizeImage source={imagePath} contentFit="contain" style={styles.logo} />,
            }))}
          />
          <ToggleGroup aria-label="جدول و بازی‌ها" rightToLeft value={tab} onValueChange={setTab} style={styles.tabs}>
            {tabs.map(([value, title]) => (
              <GradientToggleGroupItem key={value} value={value} style={styles.tab}>
                {title}
              </GradientToggleGroupItem>
            ))}
          </ToggleGroup>
        </View>
        <OnceLoaded query={query} loader={tab === "CURRENT_TABLE" ? <StandingsSkeleton /> : <FixturesSkeleton />}>
          {() => {
            const leagueId = chosenId || firstId;
            return (
              <View style={styles.panes}>
                <Pane isShown={tab === "CURRENT_TABLE"}>
                  <Standings leagueId={leagueId} />
                </Pane>
                <Pane isShown={tab === "PAST_RESULTS"}>
                  <Fixtures key={leagueId} leagueId={leagueId} />
                </Pane>
                <Pane isShown={tab === "NEXT_WEEK_SCHEDULE"}>
                  <FutureFixtures key={leagueId} leagueId={leagueId} />
                </Pane>
              </View>
            );
          }}
        </OnceLoaded>
      </View>
    </FormProvider>
  );
}

/** The panes lie on each other and keep their places; the scores go on behind the others. */
function Pane({ isShown, children }: { isShown: boolean; children: ReactNode }) {
  return (
    <View aria-hidden={!isShown} style={[StyleSheet.absoluteFill, isShown ? null : hidden]}>
      {children}
    </View>
  );
}

/** In a browser, `visibility` keeps the keyboard out, too. */
const hidden = { opacity: 0, pointerEvents: "none", visibility: "hidden" } as ViewStyle;

const useStyles = createStyles((theme) => ({
  page: { flex: 1, gap: vs(24) },
  choices: { gap: vs(12), paddingHorizontal: PAGE_PX },
  logo: { width: 16, height: 16 },
  tabs: { paddingVertical: 0, overflow: "hidden", borderRadius: vs(8), backgroundColor: theme.secondary900 },
  tab: { width: `${100 / tabs.length}%` },
  panes: { flex: 1 },
}));

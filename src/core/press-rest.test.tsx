/*
 * Plays impatient taps through a real router, to see when a button under the last press refuses
 * the next one. Navigation, a deleted row and the end of loading each bring something new under
 * the finger, while the clock is moved by hand past or short of the 550 ms rest.
 */
import { router, Stack } from "expo-router";
import { act, fireEvent, renderRouter, screen } from "expo-router/testing-library";
import { useEffect, useState } from "react";
import { Pressable } from "react-native";
import { usePlaceHost } from "./place";
import { restPresses } from "./press-rest";
import { takesTap } from "./testing/tap";

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

function Root() {
  // Without this the path never reaches the place store, whose changes end the last press and
  // start the rest.
  usePlaceHost();
  return <Stack />;
}

function Recipients() {
  const [names, setNames] = useState(["سارا", "امیر", "مینا"]);
  const remove = (name: string) => setNames(names.filter((each) => each !== name));
  return (
    <>
      {names.map((name) => (
        <Pressable key={name} aria-label={name} onPress={() => remove(name)} />
      ))}
    </>
  );
}

function Loader() {
  // The effect only hands over its cleanup, so the rest starts when the loader goes away.
  useEffect(() => restPresses, []);
  return null;
}

function Transfer() {
  const [isLoading, setIsLoading] = useState(true);
  return (
    <>
      <Pressable aria-label="load" onPress={() => setIsLoading(false)} />
      <Pressable aria-label="go on" onPress={() => {}} />
      <Pressable aria-label="pay" disabled={isLoading} onPress={() => {}} />
      {isLoading ? <Loader /> : <Pressable aria-label="wallet" onPress={() => {}} />}
    </>
  );
}

beforeEach(async () => {
  const contract = () => <Pressable aria-label="accept" onPress={() => {}} />;
  await renderRouter({ _layout: Root, index: Recipients, contract, transfer: Transfer }, { initialUrl: "/" });
  // The last press outlives a test, as it is kept in the module; this lets a rest it has caused
  // run out.
  await pass(1000);
});

test("where a press has opened a page, the next one waits half a second; elsewhere it needn't", async () => {
  expect(takesTap(screen.getByLabelText("سارا"))).toBe(true);
  await act(async () => router.navigate("/contract" as never));
  const accept = screen.getByLabelText("accept");
  await pass(500);
  expect(takesTap(accept)).toBe(false);
  await pass(100);
  expect(takesTap(accept)).toBe(true);

  await act(async () => router.back());
  expect(takesTap(screen.getByLabelText("سارا"), [100, 300])).toBe(true);
});

test("what slides into the place of a deleted row isn't deleted too; a row that stays can be pressed again", async () => {
  const tapAndDelete = async (name: string) => {
    expect(takesTap(screen.getByLabelText(name))).toBe(true);
    await fireEvent.press(screen.getByLabelText(name));
  };
  // A tap on the same row twice is taken, since the button pressed last is still there.
  expect(takesTap(screen.getByLabelText("سارا"))).toBe(true);
  await tapAndDelete("سارا");
  // After 300 ms the rest still runs; the next 300 make 600, which is past it.
  await pass(300);
  expect(takesTap(screen.getByLabelText("امیر"))).toBe(false);
  await pass(300);
  await tapAndDelete("امیر");
});

test.each([
  ["3 s after a press, what is new with them waits", 3, false],
  ["20 s after it, nobody is still tapping", 20, true],
])("awaited figures hold back no button that has stood there all along; %s", async (_, seconds, takesNew) => {
  const takes = (name: string) => takesTap(screen.getByLabelText(name));
  expect(takes("سارا")).toBe(true);
  await act(async () => router.navigate("/transfer" as never));
  // Opening the page has renewed the time of the last press, so 3 s is within the 10 s of patience
  // and 20 s is beyond it, where no rest starts.
  await pass(seconds * 1000);
  await fireEvent.press(screen.getByLabelText("load"));
  expect(takes("wallet")).toBe(takesNew);
  expect(takes("pay")).toBe(takesNew);
  // This button was already there when the page was first drawn, so it is known; "pay" counts as
  // new from when it was enabled.
  expect(takes("go on")).toBe(true);
});

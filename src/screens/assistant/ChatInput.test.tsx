import { QueryClientProvider } from "@tanstack/react-query";
import { act, fireEvent, renderRouter, screen } from "expo-router/testing-library";
import { FormProvider, useForm } from "react-hook-form";
import { AppState, type AppStateStatus } from "react-native";
import { queryClient } from "@/core/query-client";
import { GET_CONFIGS_KEY } from "@/core/remote-config";
import { answerOf } from "@/core/testing/answer";
import { InputMessage } from "./ChatInput";
import * as device from "./recorder-device";

jest.mock("./recorder-device", () => ({
  askForMicrophone: jest.fn(),
  prepareRecorder: jest.fn(),
  record: jest.fn(),
  listen: () => ({ durationMillis: 0 }),
  discardRecording: jest.fn(),
}));

const config = { featureFlags: { ai: { voiceToText: { enabled: true } } } };

function Page() {
  const form = useForm({ defaultValues: { message: "" } });
  return (
    <QueryClientProvider client={queryClient}>
      <FormProvider {...form}>
        <InputMessage onSubmit={async () => {}} />
      </FormProvider>
    </QueryClientProvider>
  );
}

const listeners = new Set<(state: AppStateStatus) => void>();
jest.spyOn(AppState, "addEventListener").mockImplementation((_event, listener) => {
  listeners.add(listener);
  return { remove: () => listeners.delete(listener) } as never;
});
const become = (...states: AppStateStatus[]) =>
  act(() => {
    for (const state of states) {
      AppState.currentState = state;
      listeners.forEach((listener) => listener(state));
    }
  });

beforeEach(() => {
  jest.mocked(device.discardRecording).mockClear();
  AppState.currentState = "active";
});

test.each<[string, AppStateStatus[], AppStateStatus[], number]>([
  ["is recorded, though Android's question for the microphone lies over the app", ["background", "active"], [], 0],
  ["isn't recorded when the customer is elsewhere as it begins", ["background"], [], 1],
  ["is dropped when the customer leaves", [], ["background"], 1],
])("a spoken question %s", async (_case, duringQuestion, afterwards, discarded) => {
  let allow = (_: boolean) => {};
  jest.mocked(device.askForMicrophone).mockReturnValue(new Promise((resolve) => (allow = resolve)));
  queryClient.setQueryData([GET_CONFIGS_KEY], answerOf(config));
  await renderRouter({ index: Page });
  await fireEvent.press(screen.getByRole("button", { name: "تبدیل گفتار به متن" }));
  await become(...duringQuestion);
  await act(async () => allow(true));
  await become(...afterwards);
  expect(screen.queryAllByRole("button", { name: "لغو ضبط" })).toHaveLength(1 - discarded);
  expect(device.discardRecording).toHaveBeenCalledTimes(discarded);
});

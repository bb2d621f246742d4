import { QueryClientProvider, useQuery } from "@tanstack/react-query";
import { act, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { useAppStore } from "./app-store";
import { LAST_LOGIN_USER_ID, useAuthStore } from "./auth-store";
import { confirm, useConfirmStore } from "./confirm";
import { useNavStore } from "./navigation-store";
import { queryClient } from "./query-client";
import { items } from "./testing/secure-store";

const session = () => useAuthStore.getState();

beforeEach(async () => {
  await session().signOut();
  items.clear();
});

test("the phone stores nothing of a session but its user's id, and a restart begins signed out", async () => {
  await session().signIn("secret", "FINALIZED", { userId: 42 });
  expect([...items]).toEqual([[LAST_LOGIN_USER_ID, "42"]]);

  useAuthStore.setState(useAuthStore.getInitialState());
  await session().hydrate();
  expect(session()).toMatchObject({ token: null, userId: null, step: null, isLoading: false });
});

test("a sign-in keeps what it does not bring", async () => {
  await session().signIn("first", "REFERRAL", { userId: " ali " });
  const signIn = session().signIn("second", null, { userId: "  " });
  // At once: the step router goes on without waiting.
  expect(session()).toMatchObject({ token: "second", userId: "ali", step: "REFERRAL" });
  await signIn;
});

test("only another user's sign-in takes biometric login away, and nobody's secure payment", async () => {
  await session().signIn("a", "FINALIZED", { userId: "ali" });
  await useAppStore.getState().enableBiometric("finger");
  await useAppStore.getState().enableSecurePayment();
  const isOn = () => [useAppStore.getState().biometric.enabled, useAppStore.getState().securePayment.enabled];

  await session().signOut();
  await session().signIn("b", "FINALIZED", { userId: "ali" });
  expect(isOn()).toEqual([true, true]);

  await session().signOut();
  await session().signIn("c", "FINALIZED", { userId: "sara" });
  expect(isOn()).toEqual([false, true]);
});

test("whoever signs in over another session finds nothing of it", async () => {
  await session().signIn("a", "FINALIZED", { userId: "ali" });
  queryClient.setQueryData(["Balance"], "1000");
  await session().signIn("b", undefined, { userId: "sara" });
  expect(session()).toMatchObject({ token: "b", userId: "sara", step: null });
  expect(queryClient.getQueryData(["Balance"])).toBeUndefined();
});

test("a payment that waits for its confirmation ends with the session", async () => {
  await session().signIn("a", "FINALIZED", { userId: "ali" });
  const confirmation = confirm({ type: "secure-payment" });
  await session().signOut();
  await expect(confirmation).resolves.toMatchObject({ confirmed: false });
  expect(useConfirmStore.getState().isOpen).toBe(false);
});

test("after sign-out nothing of the user is left, and mounted screens don't ask again", async () => {
  const tokens: (string | null)[] = [];
  let answerLate = (_: string) => {};
  function Screen({ name, load }: { name: string; load: () => Promise<string> }) {
    const token = useAuthStore((state) => state.token);
    const { data } = useQuery({ queryKey: [name], queryFn: load });
    return <Text>{`${name} ${data} for ${token}`}</Text>;
  }
  const loadBalance = async () => {
    tokens.push(session().token);
    return "1000";
  };
  const loadLate = () => new Promise<string>((resolve) => (answerLate = resolve));

  await session().signIn("old", "FINALIZED", { userId: "ali" });
  useNavStore.getState().setState({ message: "private" });
  const mounted = await render(
    <QueryClientProvider client={queryClient}>
      <Screen name="Balance" load={loadBalance} />
      <Screen name="Late" load={loadLate} />
    </QueryClientProvider>,
  );
  await screen.findByText("Balance 1000 for old");

  await act(async () => {
    await session().signOut();
    answerLate("2000");
    // Longer than data stays fresh.
    await new Promise((resolve) => setTimeout(resolve, 600));
  });
  expect(screen.getByText("Balance undefined for null")).toBeTruthy();
  expect(screen.getByText("Late undefined for null")).toBeTruthy();
  expect(tokens).toEqual(["old"]);
  expect(useNavStore.getState().state).toBeNull();
  await mounted.unmount();
});

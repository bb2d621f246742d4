import { useAuthStore } from "./auth-store";

const session = () => useAuthStore.getState();

const reload = async () => {
  useAuthStore.setState(useAuthStore.getInitialState());
  await session().hydrate();
};

test("in a browser the session outlives a reload, but neither its tab nor a sign-out", async () => {
  await session().signIn("secret", "REFERRAL", { userId: "ali" });
  session().setStep("FINALIZED");
  expect(localStorage).toHaveLength(0);

  await reload();
  expect(session()).toMatchObject({ token: "secret", userId: "ali", step: "FINALIZED", isLoading: false });

  await session().signOut();
  await reload();
  expect(session()).toMatchObject({ token: null, userId: null, step: null, isLoading: false });
});

test.each([
  ["a sign-out during a sign-in", () => [session().signIn("a", null, { userId: "ali" }), session().signOut()], null],
  ["a sign-in during a sign-out", () => [session().signOut(), session().signIn("b", null, { userId: "ali" })], "b"],
])("what a browser keeps after %s is what came last", async (_, run, kept) => {
  await session().signIn("old", "FINALIZED", { userId: "ali" });
  await Promise.all(run());
  await reload();
  expect(session().token).toBe(kept);
});

import { useAuthStore } from "./auth-store";

const session = () => useAuthStore.getState();

test("in a browser the session outlives a reload, but neither its tab nor a sign-out", async () => {
  await session().signIn("secret", "REFERRAL", { userId: "ali" });
  session().setStep("FINALIZED");
  expect(localStorage).toHaveLength(0);

  const reload = async () => {
    useAuthStore.setState(useAuthStore.getInitialState());
    await session().hydrate();
  };
  await reload();
  expect(session()).toMatchObject({ token: "secret", userId: "ali", step: "FINALIZED", isLoading: false });

  await session().signOut();
  await reload();
  expect(session()).toMatchObject({ token: null, userId: null, step: null, isLoading: false });
});

jest.mock("./auth-store", () => ({ useAuthStore: { getState: () => ({ userId: "ali" }) } }));

const held = new Set<string>();
/** As browsers do it, for all tabs together. */
const locks = {
  // The name is held until the promise settles, as long as the payment runs.
  request: async (name: string, whileHeld: () => Promise<unknown>) => {
    held.add(name);
    await whileHeld().finally(() => held.delete(name));
  },
  query: async () => ({ held: Array.from(held, (name) => ({ name })) }),
};

/** Each has the app's modules for itself, and shares what the browser keeps. */
function openTab() {
  let tab!: typeof import("./unanswered");
  // A fresh module registry runs the module's top level again; without it both tabs would write
  // the same note.
  jest.isolateModules(() => (tab = jest.requireActual("./unanswered")));
  return tab;
}

const pause = () => new Promise((resolve) => setTimeout(resolve));
const never = () => new Promise(() => {});

// Must come before the first `openTab`, as the module reads `navigator.locks` once while loading.
beforeAll(() => void Object.defineProperty(navigator, "locks", { value: locks }));

test("each tab's payment is left behind only when its tab closes before the end, and told of once", async () => {
  const [one, other] = [openTab(), openTab()];
  let answer = (_?: unknown) => {};
  const answered = new Promise((resolve) => (answer = resolve));
  const ends = [];
  for (const tab of [one, other]) {
    ends.push(tab.noted(() => answered));
    await pause();
  }
  // Both notes exist, but their openings still hold their locks.
  await expect(openTab().hasLeftUnanswered()).resolves.toBe(false);
  answer();
  await Promise.all(ends);
  await expect(openTab().hasLeftUnanswered()).resolves.toBe(false);

  void one.noted(never);
  await pause();
  // The end of this payment removes this tab's own note and leaves the other's.
  await other.noted(pause);
  // Dropping the locks stands for the closing of the first tab; its note remains.
  held.clear();
  await expect(other.hasLeftUnanswered()).resolves.toBe(true);
  await expect(other.hasLeftUnanswered()).resolves.toBe(false);
  expect(localStorage).toHaveLength(0);
});

test("what a former version has left is told too, and goes", async () => {
  localStorage.setItem("unanswered_request_ali", "opening-0.1 opening-0.2");
  await expect(openTab().hasLeftUnanswered()).resolves.toBe(true);
  expect(localStorage).toHaveLength(0);
});

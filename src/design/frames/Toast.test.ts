import { nextToast, type ShownToast } from "./Toast";

type Raised = [title: string, variant?: "error" | "info", duration?: number];

test.each<[string, Raised[], number]>([
  ["one error", [["الف", "error"]], 5000],
  [
    "an error that comes again",
    [
      ["الف", "error"],
      ["الف", "error"],
      ["الف", "error"],
    ],
    7000,
  ],
  [
    "another error",
    [
      ["الف", "error"],
      ["الف", "error"],
      ["ب", "error"],
    ],
    5000,
  ],
  [
    "the same error after a notice",
    [
      ["الف", "error"],
      ["ب", "info"],
      ["الف", "error"],
    ],
    5000,
  ],
  [
    "a notice that comes again",
    [
      ["الف", "info"],
      ["الف", "info"],
    ],
    5000,
  ],
  [
    "a long error that comes again",
    [
      ["الف", "error", 10_000],
      ["الف", "error", 10_000],
    ],
    11_000,
  ],
  ["an error without end", Array.from({ length: 60 }, (): Raised => ["الف", "error"]), 50_000],
])("%s", (_name, raised, duration) => {
  const last = raised.reduce<ShownToast | null>(
    (showing, [title, variant, time]) => nextToast(showing, title, { variant, duration: time }),
    null,
  );
  expect(last?.duration).toBe(duration);
});

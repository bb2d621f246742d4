import { planFiles } from "./plan";

/** Each module's imports; "lazy" ones are loaded on demand. The one in capitals is heavy. */
const app: Record<string, { needs?: string[]; lazy?: string[] }> = {
  entry: { needs: ["react"], lazy: ["home", "scan", "pay", "cards"] },
  react: {},
  home: { needs: ["react", "row"] },
  row: {},
  scan: { needs: ["row", "Camera"] },
  pay: { needs: ["Camera", "field"] },
  cards: { needs: ["field"] },
  field: { needs: ["react"] },
  Camera: { needs: ["react"] },
};

function graphOf(modules: typeof app) {
  const imports = (names: string[] = [], asyncType: string | null) =>
    names.map((absolutePath) => [absolutePath, { absolutePath, data: { data: { asyncType } } }] as const);
  const entries = Object.entries(modules).map(([path, { needs, lazy }]) => {
    const code = "x".repeat(/^[A-Z]/.test(path) ? 50_000 : 50);
    const dependencies = new Map([...imports(needs, null), ...imports(lazy, "async")]);
    return [path, { path, dependencies, output: [{ data: { code } }] }] as const;
  });
  return { dependencies: new Map(entries) };
}

test("a page waits for home's file and its own; what is heavy and shared comes with the first page that needs it", () => {
  const graph = graphOf(app);
  const entry = new Set(["entry", "react"].map((path) => graph.dependencies.get(path)));
  const files = planFiles(graph, entry, /^home$/);
  const names = (modules: Iterable<{ path: string }>) => [...modules].map(({ path }) => path).sort();
  const plan = files.map((file) => [file.name, names(file.modules), file.needs.map(({ name }) => name)]);
  expect(plan).toEqual([
    ["/home.js", ["home", "row"], []],
    ["Camera", ["Camera"], []],
    ["scan", ["scan"], ["/home.js", "Camera"]],
    ["pay", ["field", "pay"], ["Camera"]],
    ["cards", ["cards", "field"], []],
  ]);
});

import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { drawingOf } from "./pictures";

/** As screens write them: within an address, or as the name of a page's picture. */
const NAMES = /icons\/(?:pages|services)\/([\w-]+)\.|\bpicture(?:=|: |\()"(?:\w+\/)?([\w-]+)"/g;

test("every picture that a screen asks for by name is drawn", () => {
  const app = join(__dirname, "..", "src");
  const sources = readdirSync(app, { recursive: true, encoding: "utf8" }).filter((file) => /\.tsx?$/.test(file));
  const names = sources.flatMap((file) =>
    [...readFileSync(join(app, file), "utf8").matchAll(NAMES)].map(([, inAddress, alone]) => inAddress ?? alone ?? ""),
  );
  expect(names).toEqual(expect.arrayContaining(["wallet", "archive-empty", "card-to"]));
  // Looks at home in a skin are drawn by themselves.
  for (const name of names.filter((one) => !one.endsWith("-layout"))) expect(() => drawingOf(name)).not.toThrow();
});

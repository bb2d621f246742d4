/*
 * Pins down how an icon's size and colour are settled, and how a name from the server leads to an
 * icon, an image or nothing. The expected colours are the light theme's, so the hook must resolve
 * against that theme here.
 */
import { render, screen } from "@testing-library/react-native";
import { vs } from "@/design/scale";
import { themes } from "@/design/theme";
import { ConfigIcon } from "./ConfigIcon";
import { useIconProps, type IconProps } from "./icon";
import { getIconByName, iconRegistry } from "./registry";

const { B400, B800, primary } = themes.light;

// Size 0 is kept, as only undefined takes the default, while an empty colour falls back to B400.
// Unknown names come back unchanged, and `disabled` beats an explicit colour.
test.each<[IconProps, { size: number; fill: string }]>([
  [{}, { size: vs(24), fill: B400 }],
  [
    { size: 0, color: "" },
    { size: 0, fill: B400 },
  ],
  [{ color: "$primary" }, { size: vs(24), fill: primary }],
  [{ color: "primary" }, { size: vs(24), fill: primary }],
  [{ color: "#B3050F" }, { size: vs(24), fill: "#B3050F" }],
  [{ color: "$$primary" }, { size: vs(24), fill: "$$primary" }],
  [{ color: "$constructor" }, { size: vs(24), fill: "$constructor" }],
  [
    { color: "#B3050F", disabled: true },
    { size: vs(24), fill: B800 },
  ],
])("%j is drawn as %j", async (props, drawn) => {
  let result: unknown;
  // Hooks run only inside a component, so Probe carries the value out through `result`.
  function Probe() {
    result = useIconProps(props);
    return null;
  }
  await render(<Probe />);
  expect(result).toEqual(drawn);
});

test("every name of the registry draws", async () => {
  for (const Icon of iconRegistry.values()) {
    const { unmount } = await render(<Icon />);
    // A path or circle among the native elements proves that something was drawn, not just an
    // empty Svg.
    expect(JSON.stringify(screen.toJSON())).toMatch(/RNSVG(Path|Circle)/);
    await unmount();
  }
});

// Case and spaces count, and an address without a scheme is not taken for an image.
test.each(["copy", " Copy", "constructor", "toString", "__proto__", "", "//host/a.png"])(
  "the server's name %j finds nothing",
  async (name) => {
    expect(getIconByName(name)).toBeUndefined();
    await render(<ConfigIcon nameOrUrl={name} />);
    expect(screen.toJSON()).toBeNull();
  },
);

test("a web address is drawn as an image, its scheme in any case", async () => {
  await render(<ConfigIcon nameOrUrl="HTTPS://host.example/a.png" color="$primary" />);
  expect(JSON.stringify(screen.toJSON())).toContain("HTTPS://host.example/a.png");
});

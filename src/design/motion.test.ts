import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import ts from "typescript";

const {
  createSingleCSSAnimationProperties,
  CSSKeyframesRuleImpl,
  normalizeCSSTransitionProperties,
  normalizeSingleCSSAnimationSettings,
} = jest.requireActual("react-native-reanimated/lib/module/css/native");

/** Each style of a source file that has an animation or a transition, as it is written there. */
function motionsIn(file: string): string[] {
  const found: string[] = [];
  const visit = (node: ts.Node) => {
    if (ts.isObjectLiteralExpression(node)) {
      const motion = node.properties.filter(({ name }) => /^(animation|transition)[A-Z]/.test(name?.getText() ?? ""));
      if (motion.length) found.push(`{${motion.map((property) => property.getText()).join()}}`);
    }
    ts.forEachChild(node, visit);
  };
  visit(ts.createSourceFile(file, readFileSync(file, "utf8"), ts.ScriptTarget.Latest, true, ts.ScriptKind.TSX));
  return found;
}

const source = join(__dirname, "..");
const motions = readdirSync(source, { recursive: true, encoding: "utf8" })
  .filter((file) => /(?<!\.web|\.test)\.tsx?$/.test(file))
  .flatMap((file) => motionsIn(join(source, file)).map((motion) => [file, motion]));

// A phone throws at what it doesn't know, where a browser only stands still; the library's mock looks at nothing.
test.each(motions)("%s moves on a phone: %s", (_file, motion) => {
  const vs = (size: number) => size;
  const style = new Function("vs", `return ${motion}`)(vs);
  if ("animationName" in style) {
    for (const animation of createSingleCSSAnimationProperties(style)) {
      normalizeSingleCSSAnimationSettings(animation);
      new CSSKeyframesRuleImpl(animation.animationName).getNormalizedKeyframesConfig("RCTView");
    }
  } else {
    expect(normalizeCSSTransitionProperties(style)).not.toBeNull();
  }
});

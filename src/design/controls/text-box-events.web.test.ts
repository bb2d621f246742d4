import { keepCaret } from "./text-box-events";

const box = document.body.appendChild(document.createElement("input"));

/** Types what stands around the caret "|"; the app then shows `shown`. */
async function type(typed: string, inputType: string, shown: string) {
  const [before = "", after = ""] = typed.split("|");
  box.focus();
  box.value = before + after;
  box.setSelectionRange(before.length, before.length);
  box.oninput = () => {
    keepCaret();
    box.value = shown;
  };
  box.dispatchEvent(new InputEvent("input", { inputType }));
  await Promise.resolve();
  return `${shown.slice(0, box.selectionStart ?? 0)}|${shown.slice(box.selectionStart ?? 0)}`;
}

test.each([
  ["a digit", "1,239|4", "insertText", "12,39|4"],
  ["a Persian digit", "۵| ریال", "insertText", "5| ریال"],
  ["backspace at a separator", "1|234", "deleteContentBackward", "1|,234"],
  ["delete at a separator", "1|234", "deleteContentForward", "1,|234"],
])("%s leaves the caret where the next key works on", async (_name, typed, inputType, shown) => {
  expect(await type(typed, inputType, shown.replace("|", ""))).toBe(shown);
});

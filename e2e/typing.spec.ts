import { expect, field, test } from "./test";

test("a keyboard that works on whole words writes each digit once, and leaves the caret behind it", async ({
  page,
}) => {
  const keyboard = await page.context().newCDPSession(page);
  const compose = async (word: string) => {
    for (let end = 1; end <= word.length; end++)
      await keyboard.send("Input.imeSetComposition", {
        text: word.slice(0, end),
        selectionStart: end,
        selectionEnd: end,
      });
  };

  await page.goto("/gallery/fields");
  for (const [name, before, word, after] of [
    ["شماره همراه", "09", "۱۲۳", "0123|9"],
    ["مبلغ (ریال)", "1,250,000", "۹۹", "199|,250,000"],
    ["مبلغ", "1,250,000", "99", "199|,250,000"],
    ["کد هدیه", "A B", "واحد۱۲", "Aواحد12| B"],
    ["توضیحات", "A B", "واحد۱۲", "Aواحد12| B"],
  ] as const) {
    const box = field(page, name);
    await box.fill(before);
    await box.evaluate((input: HTMLInputElement) => input.setSelectionRange(1, 1));
    await compose(word);
    await keyboard.send("Input.insertText", { text: word });
    const text = () =>
      box.evaluate(({ value, selectionEnd }: HTMLInputElement) => {
        const caret = selectionEnd ?? 0;
        return `${value.slice(0, caret)}|${value.slice(caret)}`;
      });
    await expect.poll(text, name).toBe(after);
  }

  await page.goto("/gallery/codes");
  await field(page, "کد").first().focus();
  await compose("۱۲۳۴۵۶");
  await expect(page.getByText(/^فرستاده شد/)).toHaveText("فرستاده شد: 123456");
});

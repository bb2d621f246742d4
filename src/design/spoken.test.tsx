/*
 * Checks what a screen reader gets from the shared components: one stop with a full name for each
 * composite, a single label for each field, and an announcement whenever a page comes to the
 * front. The first two are read from the rendered tree, the last from a spy on the platform's
 * announcement call.
 */
import { act, render, screen } from "@testing-library/react-native";
import { router, Stack } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import type { ReactElement } from "react";
import { AccessibilityInfo } from "react-native";
import { Input } from "./controls/Input";
import { Slider } from "./controls/Slider";
import { BackgroundRow } from "./frames/BackgroundRow";
import { DetailItem } from "./frames/DetailItem";
import { PageTitle } from "./frames/PageTitle";
import { Table } from "./frames/Table";
import { Body } from "./text";

const ignore = () => {};

test.each<[string, string, ReactElement]>([
  [
    "adjustable",
    "سهم",
    <Slider key="s" aria-label="سهم" min={0} max={9} step={1} value={4} {...{ onSlide: ignore, onRelease: ignore }} />,
  ],
  [
    "row",
    "نسیم کارون 14",
    <Table.Row key="row">
      <Body>نسیم کارون</Body>
      <Body>14</Body>
    </Table.Row>,
  ],
  ["group", "وضعیت موفق", <DetailItem key="detail" role="group" title="وضعیت" value="موفق" />],
  ["group", "سهام 14", <BackgroundRow key="value" role="group" title="سهام" value="14" />],
])("a phone's screen reader stops at the whole %s", async (role, name, element) => {
  await render(element);
  // The name must hold all the parts in order, such as title and value joined by a space. The cast
  // only satisfies the types; the role comes from the table.
  expect(screen.getByRole(role as "row", { name })).toBeOnTheScreen();
});

test("a field says its label itself, and only once", async () => {
  await render(<Input label="شهر" />);
  expect(screen.getByLabelText("شهر")).toBeOnTheScreen();
  expect(screen.queryByText("شهر")).toBeNull();
});

test("a page's name is said when it opens, and to whoever comes back", async () => {
  const say = jest.spyOn(AccessibilityInfo, "announceForAccessibilityWithOptions").mockImplementation(ignore);
  // Taking the calls out of the mock's list leaves each expectation with only the announcements
  // since the previous one.
  const said = () => say.mock.calls.splice(0).map(([text]) => text);
  await renderRouter({
    _layout: () => <Stack />,
    index: () => <PageTitle>خانه</PageTitle>,
    bill: () => <PageTitle>قبض</PageTitle>,
  });
  expect(said()).toEqual(["خانه"]);
  await act(async () => router.push("/bill"));
  expect(said()).toEqual(["قبض"]);
  // The stack kept the first page mounted underneath, so an announcement made only on mounting
  // would be missing here.
  await act(async () => router.back());
  expect(said()).toEqual(["خانه"]);
});

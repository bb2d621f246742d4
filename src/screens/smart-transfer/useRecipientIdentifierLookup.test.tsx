/*
 * Checks the hook behind the recipient field: when it asks for the owner, which answer it accepts,
 * and what it shows meanwhile. The pattern that recognises a destination is read from the cached
 * configuration, so each test starts with one in the query client. A lookup goes out only after
 * the text has been still for 500 ms, hence the fake timers.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import type { ReactNode } from "react";
import type { ApiResponse } from "@/core/api/client";
import { queryClient } from "@/core/query-client";
import { GET_CONFIGS_KEY } from "@/core/remote-config";
import { answerOf } from "@/core/testing/answer";
import * as info from "@/screens/info/api";
import type { DestinationType } from "./destination";
import { useRecipientIdentifierLookup } from "./useRecipientIdentifierLookup";

type Answer = ApiResponse<info.IdentifierInquiryResult>;

const inquire = jest.spyOn(info, "inquireIdentifier");
const mellat = { persianName: "بانک ملت", bankIconUrl: "mellat.svg" };

/**
 * The accounts match the pattern below, but banks.ts names no bank for them. The card's first six
 * digits, 603799, are in its table, so the card has a bank even without an answer.
 */
const ACCOUNT = "1001-100002-1";
const OTHER_ACCOUNT = "1001-100003-1";
const MELLI_CARD = "6037991234567893";

const pattern = "(?<card>\\d{16})|(?<account>1001-\\d{6}-1)";

beforeEach(() => {
  jest.useFakeTimers();
  inquire.mockReset();
  queryClient.setQueryData([GET_CONFIGS_KEY], answerOf({ common: { pattern: { paymentIdentifierPattern: pattern } } }));
});
afterEach(() => {
  queryClient.clear();
  jest.useRealTimers();
});

async function setUp(allowedTypes?: DestinationType[]) {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
  );
  // A new list with each drawing, as callers write it.
  const { result } = await renderHook(
    () => useRecipientIdentifierLookup({ allowedTypes: allowedTypes && [...allowedTypes] }),
    {
      wrapper,
    },
  );
  return {
    recipient: result,
    // Takes the handler from result.current at the moment of typing, so that it is the one of the
    // latest render.
    type: (text: string) => act(async () => result.current.onChangeRecipientIdentifier(text)),
  };
}
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

test("the owner is asked for once the field is still, and only the last text's answer counts", async () => {
  // The resolvers are kept so that the test can answer the lookups in any order.
  const answers: ((answer: Answer) => void)[] = [];
  inquire.mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const { recipient, type } = await setUp();

  await type(ACCOUNT);
  // One millisecond short of the delay, twice: typing again starts the wait anew, so 998 ms pass
  // without a request.
  await wait(499);
  await type(MELLI_CARD);
  await wait(499);
  expect(inquire).not.toHaveBeenCalled();
  // The card's bank comes from the local table, before anybody has answered.
  expect(recipient.current).toMatchObject({ isLookingUp: true, bankHelperText: "بانک ملی ایران" });
  // Completes the 500 ms for the card, so its lookup is already under way when the account
  // replaces it.
  await wait(1);
  await type(ACCOUNT);
  await wait(500);
  expect(inquire.mock.calls).toEqual([[{ identifier: MELLI_CARD }], [{ identifier: ACCOUNT }]]);

  // The newer lookup is answered first, and the late answer for the card must not overwrite it. Of
  // several owners the helper text names only the first.
  await act(async () => answers[1]?.(answerOf({ owners: ["امیر کریمی", "سارا رضایی"], bankInfo: mellat })));
  await act(async () => answers[0]?.(answerOf({ owners: ["علی نوری"], bankInfo: {} })));
  expect(recipient.current).toMatchObject({ isLookingUp: false, bankHelperText: "بانک ملت - امیر کریمی" });
});

test.each<[string, () => Promise<Answer>]>([
  ["has no owner", async () => answerOf({ owners: [] })],
  ["fails", () => Promise.reject(new Error("offline"))],
])("the bank of the text before goes when the new text's lookup %s", async (_case, answer) => {
  const { recipient, type } = await setUp();
  await act(async () => recipient.current.applyQueryInfo({ owners: ["امیر کریمی"], bankInfo: mellat }));

  inquire.mockImplementation(answer);
  await type(OTHER_ACCOUNT);
  // The owner's name goes with the first change of the text, while the old bank stays on show
  // until the new lookup has ended.
  expect(recipient.current).toMatchObject({ bankInfo: mellat, recipientName: undefined, isLookingUp: true });
  await wait(500);
  expect(recipient.current).toMatchObject({ bankInfo: undefined, isLookingUp: false });

  // The lookup gives no owner here either, but for a card the local table still names the bank.
  await type(MELLI_CARD);
  await wait(500);
  expect(recipient.current).toMatchObject({ bankHelperText: "بانک ملی ایران", isLookingUp: false });
});

test("a destination typed before the configuration arrives is looked up once it has", async () => {
  inquire.mockResolvedValue(answerOf({ owners: ["امیر کریمی"], bankInfo: mellat }));
  const config = queryClient.getQueryData([GET_CONFIGS_KEY]);
  // An answer without a pattern, as before the configuration is there. Nothing can be recognised
  // then, so the field mustn't claim to be looking anything up.
  queryClient.setQueryData([GET_CONFIGS_KEY], { status: 200, data: {} });
  const { recipient, type } = await setUp();
  await type(ACCOUNT);
  await wait(1000);
  expect([inquire.mock.calls, recipient.current.isLookingUp]).toEqual([[], false]);

  // Nothing is typed again: the arrival of the pattern alone starts the 500 ms.
  await act(async () => void queryClient.setQueryData([GET_CONFIGS_KEY], config));
  await wait(500);
  expect(inquire).toHaveBeenCalledTimes(1);
  expect(recipient.current.bankHelperText).toBe("بانک ملت - امیر کریمی");
});

test("a favourite shows its bank at once, and keeps it without an owner", async () => {
  inquire.mockRejectedValue(new Error("offline"));
  const { recipient } = await setUp();
  // The bank is given together with its account, so unlike the bank of an earlier text it survives
  // a failed lookup. The owner is still asked for.
  await act(async () => recipient.current.applyBankInfo(ACCOUNT, mellat));
  expect(recipient.current).toMatchObject({ bankInfo: mellat, isLookingUp: true });
  await wait(500);
  expect(recipient.current).toMatchObject({ bankInfo: mellat, isLookingUp: false });
});

test("a kind that isn't allowed is neither recognised nor looked up", async () => {
  // The pattern does match the account, so only this list keeps it out.
  const { recipient, type } = await setUp(["card"]);
  await type(ACCOUNT);
  await wait(1000);
  expect(inquire).not.toHaveBeenCalled();
  expect(recipient.current.normalizeRecipientText(ACCOUNT)).toBeUndefined();
  // With cards allowed, a card is also taken out of the words around it.
  expect(recipient.current.normalizeRecipientText(`کارت من ${MELLI_CARD}`)).toBe(MELLI_CARD);
});

import { setStringAsync } from "expo-clipboard";
import { answerOf } from "@/core/testing/answer";
import { apiClient } from "./api/client";
import { copyToClipboard, executeServiceAction, findLayoutService, type LayoutService } from "./service-actions";
import { toastService } from "./toast";

jest.mock("expo-clipboard", () => ({ setStringAsync: jest.fn() }));
jest.mock("./platform", () => ({ ...jest.requireActual("./platform"), IS_ANDROID: false }));
jest.mock("./api/client", () => ({ apiClient: { post: jest.fn() }, DEFAULT_API_ERROR: "خطا" }));
jest.mock("./browser", () => ({ HAS_WEB_VIEW: true, showPage: jest.fn() }));
jest.mock("expo-router", () => ({ router: { navigate: jest.fn() } }));

const showToast = jest.fn();
toastService.setShowToast(showToast);
beforeEach(() => jest.clearAllMocks());

const { showPage } = jest.requireMock("./browser");
const { router } = jest.requireMock("expo-router");

test.each([
  [
    "MERCHANT_WEB_VIEW",
    () => router.navigate.mock.calls[0]?.[0].params.url,
    encodeURIComponent("https://shop.example/me"),
  ],
  ["MERCHANT_EXTERNAL", () => showPage.mock.calls[0]?.[0], "https://shop.example/me"],
] as const)("%s opens the page that the bank issues for the merchant", async (actionType, getOpened, expected) => {
  jest.mocked(apiClient.post).mockResolvedValue(answerOf({ redirectUrl: "https://shop.example/me" }));
  await executeServiceAction({ actionType, name: "shop", url: "ignored" });
  expect(apiClient.post).toHaveBeenCalledWith("/gw/v1/merchant/context-token", { merchantName: "shop" });
  expect(getOpened()).toBe(expected);
});

test("without a merchant page nothing opens, and the user is told", async () => {
  const answer = { status: 200, success: true, detail: "", data: {} };
  jest.mocked(apiClient.post).mockResolvedValue({ status: 200, data: answer });
  await expect(executeServiceAction({ actionType: "MERCHANT_EXTERNAL", name: "shop" })).rejects.toThrow();
  expect(showPage).not.toHaveBeenCalled();
  expect(showToast).toHaveBeenCalledWith("خطا", expect.objectContaining({ variant: "error" }));
});

const service = (name: string, persianName: string): LayoutService => ({ name, persianName, actionType: "IN_APP" });

test.each([
  ["gold", "home"],
  ["offer", "banner"],
  ["constructor", undefined],
])("the service %s is found: %s", (name, persianName) => {
  const layout = {
    home: [{ type: "SERVICE_SET" as const, headerName: "", height: 40, services: [service("gold", "home")] }],
    fandom: undefined,
    all: [
      { type: "SLIDER" as const, height: 100, slides: [service("offer", "banner")] },
      { type: "SERVICE_SET" as const, headerName: "", height: 40, services: [service("gold", "all")] },
    ],
  };
  expect(findLayoutService(layout, name)?.persianName).toBe(persianName);
});

test.each([
  ["copied", () => Promise.resolve(true), ["کپی شد"]],
  ["refused", () => Promise.reject(new Error("no permission")), ["خطا"]],
])("says that a text was copied only when it was: %s", async (_, copy, toasts) => {
  jest.mocked(setStringAsync).mockImplementation(copy);
  await copyToClipboard("123");
  expect(showToast.mock.calls.map(([title]) => title)).toEqual(toasts);
});

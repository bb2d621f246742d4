import { QueryClientProvider } from "@tanstack/react-query";
import { fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { AxiosError } from "axios";
import { router, Slot } from "expo-router";
import { act, renderRouter } from "expo-router/testing-library";
import type { ReactNode } from "react";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { apiClient } from "@/core/api/client";
import { useAuthStore } from "@/core/auth-store";
import { useConfirmStore } from "@/core/confirm";
import { usePlaceHost } from "@/core/place";
import { queryClient } from "@/core/query-client";
import { answerOf } from "@/core/testing/answer";
import { toastService } from "@/core/toast";
import { securePaymentConfirmVariant } from "./SecurePaymentConfirm";

const {
  Content,
  Footer,
  Container = ({ children }: { children: ReactNode }) => children,
} = securePaymentConfirmVariant;
const post = jest.spyOn(apiClient, "post");
const error = jest.spyOn(toastService, "error").mockReturnValue();
const insets = { top: 0, right: 0, bottom: 0, left: 0 };
const onConfirm = jest.fn();
const onCancel = jest.fn();
const answer = (userId: string) => answerOf({ token: "other", userId });

beforeEach(async () => {
  jest.clearAllMocks();
  await useAuthStore.getState().signIn("session", "FINALIZED", { userId: "ali" });
  const props = { options: useConfirmStore.getInitialState().options, isOpen: true, onConfirm, onCancel };
  await render(
    <SafeAreaProvider initialMetrics={{ frame: { x: 0, y: 0, width: 393, height: 852 }, insets }}>
      <QueryClientProvider client={queryClient}>
        <Container>
          <Content {...props} />
          <Footer {...props} />
        </Container>
      </QueryClientProvider>
    </SafeAreaProvider>,
  );
});

// Answered mutations would keep the test running for minutes.
afterAll(() => queryClient.clear());

async function signIn(password = "secret") {
  await fireEvent.changeText(screen.getByLabelText("شماره همراه/ کد ملی"), "۰۹۱۲۳۴۵۶۷۸۹");
  await fireEvent.changeText(screen.getByLabelText("رمز عبور"), password);
  await fireEvent.press(screen.getByRole("button", { name: "تایید" }));
}

test("the user's own password confirms; the session keeps its token", async () => {
  post.mockResolvedValue(answer("ali"));
  await signIn();
  await waitFor(() => expect(onConfirm).toHaveBeenCalledTimes(1));
  expect(post.mock.calls[0]?.[1]).toEqual({ identifier: "09123456789", password: "secret" });
  expect(useAuthStore.getState().token).toBe("session");
});

test("another customer's password does not", async () => {
  post.mockResolvedValue(answer("sara"));
  await signIn();
  await waitFor(() => expect(error.mock.calls).toEqual([["تایید فرآیند دریافت نشد."]]));
  expect(onConfirm).not.toHaveBeenCalled();
});

test("an empty field asks for its value instead of the server", async () => {
  await signIn("");
  expect(await screen.findByText("رمز عبور اجباری است.")).toBeTruthy();
  expect(post).not.toHaveBeenCalled();
});

test("after a wrong password the user can try again", async () => {
  post.mockRejectedValueOnce(new AxiosError("401")).mockResolvedValueOnce(answer("ali"));
  await signIn("typo");
  expect(onConfirm).not.toHaveBeenCalled();
  await signIn();
  await waitFor(() => expect(onConfirm).toHaveBeenCalledTimes(1));
});

test("a link that opens another page below the question takes it back", async () => {
  const Root = () => {
    usePlaceHost();
    return <Slot />;
  };
  await renderRouter({ _layout: Root, index: () => null, "archive/[id]": () => null });
  onCancel.mockClear();
  await act(async () => router.push("/archive/1"));
  expect(onCancel).toHaveBeenCalled();
});

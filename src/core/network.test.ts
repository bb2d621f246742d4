import { QueryObserver } from "@tanstack/react-query";
import { addNetworkStateListener, NetworkStateType } from "expo-network";
import { followNetwork } from "./network";
import { queryClient } from "./query-client";

jest.mock("expo-network", () => ({
  addNetworkStateListener: jest.fn(),
  NetworkStateType: { NONE: "NONE", UNKNOWN: "UNKNOWN" },
}));

test("what failed without a network loads again once there is one; what stands is left alone", async () => {
  queryClient.mount();
  followNetwork();
  const tell = jest.mocked(addNetworkStateListener).mock.calls[0]?.[0];
  const failing = jest.fn().mockRejectedValue(new Error("Network Error"));
  const standing = jest.fn().mockResolvedValue("balance");
  const stops = [failing, standing].map((queryFn, at) =>
    new QueryObserver(queryClient, { queryKey: [at], queryFn, retry: false }).subscribe(() => {}),
  );
  const settled = () => new Promise((resolve) => setTimeout(resolve, 600));
  await settled();

  tell?.({ type: NetworkStateType.NONE });
  // By a cable, of which Android says that it connects nothing.
  tell?.({ type: NetworkStateType.UNKNOWN, isConnected: false });
  await settled();
  expect(failing).toHaveBeenCalledTimes(2);
  expect(standing).toHaveBeenCalledTimes(1);
  stops.forEach((stop) => stop());
  queryClient.unmount();
  queryClient.clear();
});

import { onlineManager } from "@tanstack/react-query";
import { addNetworkStateListener } from "expo-network";

/** Tells the query cache when the network is back, so that what failed without it loads again. */
export function followNetwork() {
  addNetworkStateListener(({ isConnected }) => onlineManager.setOnline(isConnected !== false));
}

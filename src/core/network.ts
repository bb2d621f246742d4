import { onlineManager } from "@tanstack/react-query";
import { addNetworkStateListener, NetworkStateType } from "expo-network";

/**
 * Tells the query cache when the network is back, so that what failed without it loads again. Android also calls
 * unconnected what it knows no name for, such as a cable or a satellite.
 */
export function followNetwork() {
  addNetworkStateListener(({ type }) => onlineManager.setOnline(type !== NetworkStateType.NONE));
}

import { Component, type ReactNode } from "react";
import { View } from "react-native";
import { UnauthorizedRouteError } from "@/core/errors";
import { ErrorBoundary } from "./ErrorBoundary";

/** Keeps a screen's failure to that screen: headers, tabs and the way back stay. */
class ScreenErrorBoundary extends Component<{ children: ReactNode }, { error?: Error }> {
  state: { error?: Error } = {};

  static getDerivedStateFromError(error: Error) {
    return { error };
  }

  render() {
    const { error } = this.state;
    // The root's boundary leads whoever may not see this screen to another one.
    if (error instanceof UnauthorizedRouteError) throw error;
    if (!error) return this.props.children;
    return <ErrorBoundary error={error} retry={async () => this.setState({ error: undefined })} />;
  }
}

interface ScreenLayoutProps {
  children: ReactNode;
}

/** For a navigator's `screenLayout`. */
export const asPage = ({ children }: ScreenLayoutProps) => (
  <View role="main" style={{ flex: 1 }}>
    <ScreenErrorBoundary>{children}</ScreenErrorBoundary>
  </View>
);

/** For a screen that is a navigator itself. */
export const asSection = ({ children }: ScreenLayoutProps) => <ScreenErrorBoundary>{children}</ScreenErrorBoundary>;

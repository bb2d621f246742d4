import { Component, type ReactNode } from "react";
import { reportException } from "@/core/crash-reports";
import { UnauthorizedRouteError } from "@/core/errors";
import { ErrorBoundary } from "./ErrorBoundary";

/** Keeps a screen's failure to that screen: headers, tabs and the way back stay. */
export class ScreenErrorBoundary extends Component<{ children: ReactNode }, { error?: Error }> {
  state: { error?: Error } = {};

  static getDerivedStateFromError(error: Error) {
    return { error };
  }

  componentDidCatch(error: Error) {
    reportException(error);
  }

  render() {
    const { error } = this.state;
    // The root's boundary leads whoever may not see this screen to another one.
    if (error instanceof UnauthorizedRouteError) throw error;
    if (!error) return this.props.children;
    return <ErrorBoundary error={error} retry={async () => this.setState({ error: undefined })} />;
  }
}

/** For the `screenLayout` of a navigator. */
export const keepFailures = ({ children }: { children: ReactNode }) => (
  <ScreenErrorBoundary>{children}</ScreenErrorBoundary>
);

import { type Href, router } from "expo-router";
import { Component, type ErrorInfo, type ReactNode, useEffect, useEffectEvent } from "react";
import { reportException } from "@/core/crash-reports";
import { UnauthorizedRouteError } from "@/core/errors";

interface RouteErrorBoundaryProps {
  children: ReactNode;
  fallback?: ReactNode;
  onError?: (error: unknown, componentStack: ErrorInfo["componentStack"]) => void;
}

/** Sends users away from screens that they may not see. Every other failure gets a second try, then goes further up. */
export class RouteErrorBoundary extends Component<RouteErrorBoundaryProps, { error: unknown }> {
  state: { error: unknown } = { error: null };

  static getDerivedStateFromError(error: unknown) {
    return { error };
  }

  componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    if (!(error instanceof UnauthorizedRouteError)) reportException(error);
    this.props.onError?.(error, componentStack);
  }

  render() {
    const { error } = this.state;
    if (error instanceof UnauthorizedRouteError) {
      return <LeaveRoute error={error} onLeft={() => this.setState({ error: null })} />;
    }
    return (error ? this.props.fallback : null) ?? this.props.children;
  }
}

function LeaveRoute({ error, onLeft }: { error: UnauthorizedRouteError; onLeft: () => void }) {
  const leave = useEffectEvent(() => {
    onLeft();
    if (error.shouldRedirect && error.redirectTo) router.replace(error.redirectTo as Href);
  });
  useEffect(() => {
    // Not at once: the router must first have unmounted the screens that this replaces. Then it starts at its entry.
    const timer = setTimeout(leave);
    return () => clearTimeout(timer);
  }, []);
  return null;
}

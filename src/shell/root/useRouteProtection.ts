import { type Href, useRouter } from "expo-router";
import { useEffect } from "react";
import { UnauthorizedRouteError } from "@/core/errors";

interface RouteProtection {
  isAuthorized?: boolean;
  redirectTo?: string;
  shouldRedirect?: boolean;
  errorMessage?: string;
}

/** Keeps a user away from a screen; without a place to send them, the root's boundary finds one. */
export function useRouteProtection({
  isAuthorized = true,
  redirectTo,
  shouldRedirect = true,
  errorMessage = "شما به این صفحه دسترسی ندارید.",
}: RouteProtection) {
  const router = useRouter();
  useEffect(() => {
    if (isAuthorized) return;
    if (!shouldRedirect || !redirectTo) throw new UnauthorizedRouteError(errorMessage, redirectTo, shouldRedirect);
    router.replace(redirectTo as Href);
  }, [isAuthorized, redirectTo, shouldRedirect, errorMessage, router]);
}

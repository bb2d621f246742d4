import "./start-up";
import { Providers } from "./Providers";
import { RightToLeft } from "./RightToLeft";
import { RootLayoutNav } from "./RootLayoutNav";
import { RouteErrorBoundary } from "./RouteErrorBoundary";

export function RootLayoutCore() {
  return (
    <RightToLeft>
      <RouteErrorBoundary>
        <Providers>
          <RootLayoutNav />
        </Providers>
      </RouteErrorBoundary>
    </RightToLeft>
  );
}

import "./start-up";
import { Providers } from "./Providers";
import { RightToLeft } from "./RightToLeft";
import { RootLayoutNav, type ScreensWrapper } from "./RootLayoutNav";
import { RouteErrorBoundary } from "./RouteErrorBoundary";

export function RootLayoutCore({ screensWrapper }: { screensWrapper?: ScreensWrapper }) {
  return (
    <RightToLeft>
      <RouteErrorBoundary>
        <Providers>
          <RootLayoutNav screensWrapper={screensWrapper} />
        </Providers>
      </RouteErrorBoundary>
    </RightToLeft>
  );
}

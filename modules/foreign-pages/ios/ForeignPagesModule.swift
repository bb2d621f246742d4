import ExpoModulesCore
import WebKit

public class ForeignPagesModule: Module {
  public func definition() -> ModuleDefinition {
    Name("ForeignPages")

    AsyncFunction("forget") { () in
      // The gateway's page shares its cookies with the app, and would get them back from there.
      HTTPCookieStorage.shared.removeCookies(since: .distantPast)
      WKWebsiteDataStore.default().removeData(
        ofTypes: WKWebsiteDataStore.allWebsiteDataTypes(),
        modifiedSince: .distantPast,
        completionHandler: {}
      )
    }
    .runOnQueue(.main)
  }
}

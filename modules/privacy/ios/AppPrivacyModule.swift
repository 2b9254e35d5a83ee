import ExpoModulesCore
import WebKit

/// Deletes the cookies and the data that iOS stores for web pages.
public class AppPrivacyModule: Module {
  public func definition() -> ModuleDefinition {
    Name("AppPrivacy")

    AsyncFunction("clear") { () async in
      HTTPCookieStorage.shared.removeCookies(since: .distantPast)
      await Self.clearSites()
    }
  }

  @MainActor
  private static func clearSites() async {
    let store = WKWebsiteDataStore.default()
    await store.removeData(ofTypes: WKWebsiteDataStore.allWebsiteDataTypes(), modifiedSince: .distantPast)
  }
}

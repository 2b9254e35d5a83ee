import ExpoModulesCore
import WebKit

/// Deletes the cookies and the data that iOS stores for web pages, and its copies of picked documents.
public class AppPrivacyModule: Module {
  public func definition() -> ModuleDefinition {
    Name("AppPrivacy")

    AsyncFunction("clear") { () async in
      HTTPCookieStorage.shared.removeCookies(since: .distantPast)
      let inbox = "\(Bundle.main.bundleIdentifier ?? "")-Inbox"
      try? FileManager.default.removeItem(at: FileManager.default.temporaryDirectory.appendingPathComponent(inbox))
      await Self.clearSites()
    }
  }

  @MainActor
  private static func clearSites() async {
    let store = WKWebsiteDataStore.default()
    await store.removeData(ofTypes: WKWebsiteDataStore.allWebsiteDataTypes(), modifiedSince: .distantPast)
  }
}

import ExpoModulesCore

/// Runs before the app's JavaScript.
public class AppPrivacyAppDelegateSubscriber: ExpoAppDelegateSubscriber {
  private var covers: [UIView] = []

  public func application(
    _ application: UIApplication,
    didFinishLaunchingWithOptions launchOptions: [UIApplication.LaunchOptionsKey: Any]? = nil
  ) -> Bool {
    // React Native's HTTP client would cache replies on disk.
    URLCache.shared = URLCache(memoryCapacity: 0, diskCapacity: 0)
    // The app's database, and data of web pages.
    ["Documents/SQLite", "Library/WebKit", "Library/Cookies"].forEach(keepOutOfBackup)
    // iOS takes a screenshot for the app switcher when the app enters the background. The cover hides health and money.
    let center = NotificationCenter.default
    center.addObserver(self, selector: #selector(cover), name: UIApplication.didEnterBackgroundNotification, object: nil)
    center.addObserver(self, selector: #selector(uncover), name: UIApplication.willEnterForegroundNotification, object: nil)
    return true
  }

  @objc private func cover() {
    uncover()
    let windows = UIApplication.shared.connectedScenes.compactMap { $0 as? UIWindowScene }.flatMap(\.windows)
    covers = windows.map { window in
      let view = UIView(frame: window.bounds)
      view.autoresizingMask = [.flexibleWidth, .flexibleHeight]
      view.backgroundColor = .systemBackground
      window.addSubview(view)
      return view
    }
  }

  @objc private func uncover() {
    covers.forEach { $0.removeFromSuperview() }
    covers = []
  }

  private func keepOutOfBackup(_ folder: String) {
    var address = URL(fileURLWithPath: NSHomeDirectory()).appendingPathComponent(folder, isDirectory: true)
    var values = URLResourceValues()
    values.isExcludedFromBackup = true
    do {
      try FileManager.default.createDirectory(at: address, withIntermediateDirectories: true)
      try address.setResourceValues(values)
    } catch {
      NSLog("%@ stays in the backup: %@", folder, error.localizedDescription)
    }
  }
}

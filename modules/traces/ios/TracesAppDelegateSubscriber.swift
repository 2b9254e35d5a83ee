import ExpoModulesCore

/// Runs before the app's own code does.
public class TracesAppDelegateSubscriber: ExpoAppDelegateSubscriber {
  public func application(
    _ application: UIApplication,
    didFinishLaunchingWithOptions launchOptions: [UIApplication.LaunchOptionsKey: Any]? = nil
  ) -> Bool {
    // The toolkit's own client keeps replies on the disk, whatever the app asks of it.
    URLCache.shared = URLCache(memoryCapacity: 0, diskCapacity: 0)
    // The plain store, and what sites have stored.
    ["Documents/SQLite", "Library/WebKit", "Library/Cookies"].forEach(keepOutOfBackup)
    return true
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

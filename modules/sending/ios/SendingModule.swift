import ExpoModulesCore
import UIKit

/// Keeps requests running while the app is in the background.
public class SendingModule: Module {
  public func definition() -> ModuleDefinition {
    Name("Sending")

    AsyncFunction("begin") { () async in
      await BackgroundTime.shared.begin()
    }

    AsyncFunction("end") { () async in
      await BackgroundTime.shared.end()
    }
  }
}

/// iOS gives an app about 30 s to finish its work in the background. All requests share one such task.
@MainActor
private final class BackgroundTime {
  static let shared = BackgroundTime()

  private var requests = 0
  private var task = UIBackgroundTaskIdentifier.invalid

  func begin() {
    requests += 1
    if task != .invalid { return }
    task = UIApplication.shared.beginBackgroundTask(withName: "Sending") {
      MainActor.assumeIsolated { self.giveBack() }
    }
  }

  func end() {
    requests -= 1
    // Waits a moment, since another request may follow: a claim is sent after its documents.
    DispatchQueue.main.asyncAfter(deadline: .now() + 1) {
      MainActor.assumeIsolated {
        if self.requests == 0 { self.giveBack() }
      }
    }
  }

  private func giveBack() {
    if task == .invalid { return }
    UIApplication.shared.endBackgroundTask(task)
    task = .invalid
  }
}

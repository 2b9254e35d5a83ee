import ExpoModulesCore
import UIKit

/// Lets what is being sent go on while the member looks at another app.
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

/// The half minute that the phone gives an app to end something, asked for once however many requests are under way.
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
    // The next one may follow at once: a claim goes out after its documents.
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

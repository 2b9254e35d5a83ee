import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import vm from 'node:vm';
import { Clock } from './clock.js';
import { expo, nativePackages } from './expoModules.js';
import { reactModules } from './reactModules.js';
import { isField, isText, labelOf, propsOf, Screen, textOf } from './screen.js';

const nothing = () => {};
const second = 1000;
/** How long a text or a button may take to appear. */
const TIMEOUT = 10 * second;

/** What Node.js has and the app's JavaScript engine hasn't. */
const missing = ['Array.fromAsync', 'Array.prototype.toSorted', 'Intl.ListFormat', 'Intl.Locale', 'Intl.PluralRules'];

/** Runs in the app's engine. There, too, only standard texts are dates. */
function followClock(now) {
  const isDate = (text) => /^[+-]?\d{4,6}(-\d\d)?(-\d\d)?([T ]|$)|^\w{3},? /.test(text);
  const read = (value) => (typeof value === 'string' && !isDate(value) ? Number.NaN : value);
  globalThis.Date = class extends Date {
    constructor(...parts) {
      super(...(parts.length === 0 ? [now()] : parts.length === 1 ? [read(parts[0])] : parts));
    }
    static now = now;
  };
}

const scheduler = (clock) => ({
  unstable_scheduleCallback(_priority, work) {
    const task = { work };
    clock.soon(() => {
      for (let rest = task.work?.(false); typeof rest === 'function'; ) rest = rest(false);
    });
    return task;
  },
  unstable_cancelCallback(task) {
    task.work = null;
  },
  unstable_shouldYield: () => false,
  unstable_requestPaint: nothing,
  unstable_now: () => clock.now,
  unstable_getCurrentPriorityLevel: () => 3,
  unstable_ImmediatePriority: 1,
  unstable_UserBlockingPriority: 2,
  unstable_NormalPriority: 3,
  unstable_LowPriority: 4,
  unstable_IdlePriority: 5,
});

const scripts = new Map();
/** Compiles a script once for all phones. */
function compile(folder, backEnd) {
  const key = folder + backEnd;
  if (!scripts.has(key)) {
    const [name] = readdirSync(folder);
    const code = readFileSync(join(folder, name), 'utf8').replaceAll('local-back-end', new URL(backEnd).host);
    scripts.set(key, new vm.Script(code, { filename: name }));
  }
  return scripts.get(key);
}

const fits = (wanted, text) => (wanted instanceof RegExp ? wanted.test(text) : text === wanted);

/**
 * Runs the script that Metro exports for a phone. Stand-ins take the place of the native code, so everything that the app
 * itself does with the phone runs for real. What is on the screen can be read and tapped.
 */
export class Phone {
  clock = new Clock((error) => this.fail(error));
  /** What the app has asked the phone to do. */
  log = [];
  /** Errors that the app hasn't handled. */
  errors = [];
  hasNetwork = true;
  /**
   * What the person answers when the phone asks her. `file` is what she picks or photographs.
   * @type {Record<'camera' | 'notifications', string> & { file: PickedFile | null }}
   * @typedef {{ name: string, mimeType: string, bytes: Uint8Array }} PickedFile
   */
  answers = { camera: 'granted', notifications: 'granted', file: null };
  /**
   * What stays when the app ends.
   * @type {Record<'alarms' | 'databases' | 'files' | 'permissions' | 'secrets', Record<string, any>>}
   */
  kept = { alarms: {}, databases: {}, files: {}, permissions: {}, secrets: {} };
  /** The tap that starts the app. @type {object | null} */
  tappedAlarm = null;
  /** @type {object | null} */
  tappedMessage = null;
  /** A dialog of the phone. */
  dialog = null;

  /** `build` is a folder that Metro has exported to. */
  constructor({ platform, build, backEnd }) {
    this.platform = platform;
    // Read now, so that it doesn't count as the app's start.
    nativePackages(platform);
    this.script = compile(join(build, '_expo/static/js', platform), backEnd);
  }

  /** Only the first lines, because the trace of a page is long. */
  fail = (error) => void this.errors.push((error?.stack ?? String(error)).split('\n').slice(0, 6).join('\n'));

  /** Starts the app. If it runs, it is ended first. */
  start() {
    const { clock, fail } = this;
    clock.cancelAll();
    this.dialog = null;
    this.screen = new Screen(clock);
    const modules = reactModules(this);
    const entries = {};
    const app = {
      console: { log: nothing, info: nothing, debug: nothing, warn: fail, error: fail },
      // The app's bytes and those of the stand-ins must be of the same class.
      ArrayBuffer,
      Uint8Array,
      TextDecoder,
      TextEncoder,
      atob,
      btoa,
      queueMicrotask,
      setTimeout: (work, delay, ...given) => clock.after(delay, () => work(...given)),
      setInterval: (work, delay, ...given) => clock.after(delay, () => work(...given), delay),
      setImmediate: (work, ...given) => clock.soon(() => work(...given)),
      requestAnimationFrame: (draw) => clock.after(16, () => draw(clock.now)),
      clearTimeout: clock.cancel,
      clearInterval: clock.cancel,
      cancelAnimationFrame: clock.cancel,
      performance: { now: () => clock.now },
      nativePerformanceNow: () => clock.now,
      nativeLoggingHook: nothing,
      HermesInternal: { hasPromise: () => true },
      expo: expo(this),
      __turboModuleProxy: (name) => modules[name] ?? null,
      nativeModuleProxy: modules,
      nativeFabricUIManager: this.screen.renderer,
      nativeRuntimeScheduler: scheduler(clock),
      RN$Bridgeless: true,
      RN$enableMicrotasksInReact: true,
      RN$registerCallableModule: (name, entry) => {
        entries[name] = entry;
      },
    };
    for (const name of ['global', 'globalThis', 'self', 'window']) app[name] = app;
    const engine = vm.createContext(app);
    vm.runInContext(missing.map((name) => `delete ${name};`).join(''), engine);
    vm.runInContext(`(${followClock})`, engine)(() => clock.now);
    this.script.runInContext(engine);
    Object.assign(this, { app, entries });
    entries.AppRegistry().runApplication('main', { rootTag: 11, initialProps: {} });
  }

  /** Sends an event of React Native's own modules. */
  emit = (event, details) => this.entries.RCTDeviceEventEmitter().emit(event, details);

  /** Imports a module of the app, by its path. */
  use = (path) => this.app.__r(path);

  /** The texts on the screen, and the fields with what they hold. */
  words() {
    const { title, message, buttons = [] } = this.dialog ?? {};
    const inPage = this.screen.views().map((view) => {
      if (isField(view)) return `[${labelOf(view)}: ${propsOf(view).value ?? ''}]`;
      return isText(view) ? textOf(view) : '';
    });
    return [...new Set([...inPage, title, message, ...buttons.map(({ name }) => name)])].filter(Boolean);
  }

  wait = (duration) => this.clock.pass(duration);

  see = (text, timeout = TIMEOUT) => this.#find(text, () => this.words().find((words) => fits(text, words)), timeout);

  async #find(what, look, timeout = TIMEOUT) {
    let found;
    const isFound = () => {
      found = look();
      return found !== undefined;
    };
    if (await this.clock.pass(timeout, isFound)) return found;
    throw new Error([`${what} isn't on the screen, but:`, ...this.words(), ...this.errors].join('\n'));
  }

  /** Taps buttons one after the other. Of several with the same name it takes the last. */
  async tap(...names) {
    for (const name of names) {
      // A page that has just opened ignores taps.
      await this.wait(second / 2);
      const button = await this.#find(name, () => this.buttons().findLast((button) => fits(name, button.name)));
      await button.press();
      await this.wait(second / 10);
    }
  }

  /** Types the same into every empty field. */
  async fillIn(text) {
    const empty = this.screen.views().filter((view) => isField(view) && !propsOf(view).value);
    for (const field of empty) await this.type(labelOf(field), text);
  }

  /** What can be tapped. @returns {{ name: string, press: () => unknown }[]} */
  buttons() {
    if (this.dialog) return this.dialog.buttons;
    const active = this.screen.views().filter((view) => {
      const { onClick, accessibilityState } = propsOf(view);
      return onClick && !accessibilityState?.disabled;
    });
    return active.map((view) => ({ name: labelOf(view), press: () => this.#touch(view) }));
  }

  async #touch(view) {
    const touch = { identifier: 0, pageX: 9, pageY: 9, locationX: 9, locationY: 9, timestamp: this.clock.now };
    this.screen.tell(view, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] });
    await this.wait(second / 10);
    this.screen.tell(view, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] });
  }

  async type(name, text) {
    const isWanted = (view) => isField(view) && fits(name, labelOf(view));
    const field = await this.#find(name, () => this.screen.views().findLast(isWanted));
    this.screen.tell(field, 'topFocus');
    this.screen.tell(field, 'topChange', { text });
    this.screen.tell(field, 'topBlur');
    await this.wait(second / 10);
  }

  /** Holds a barcode in front of the camera. */
  async scan(data) {
    const camera = await this.#find('A camera', () =>
      this.screen.views().find(({ name }) => name.includes('ExpoCamera')),
    );
    this.screen.tell(camera, 'topBarcodeScanned', { data });
  }

  /** Android's own button. A dialog gets it first. */
  async back() {
    const [view] = this.screen.views();
    if (view.name.endsWith('ModalHostView')) this.screen.tell(view, 'topRequestClose');
    else this.emit('hardwareBackPress');
    await this.wait(second / 2);
  }

  #moveTo = (state) => this.emit('appStateDidChange', { app_state: state });

  /** The person uses another app. The system soon suspends this one. */
  async leave(duration) {
    this.#moveTo('background');
    await this.wait(Math.min(duration, 5 * second));
    this.clock.sleep(Math.max(duration - 5 * second, 0));
    this.#moveTo('active');
    await this.wait(second / 10);
  }

  /** The phone covers the app for a moment, as with a question. Only Android counts that as the background. */
  cover = async () => {
    this.#moveTo(this.platform === 'ios' ? 'inactive' : 'background');
    await new Promise((answered) => this.clock.after(second, answered));
    this.#moveTo('active');
  };
}

// Runs an exported Android bundle in Node until its first page, offline and with stubs for everything native. Prints
// the CPU time in milliseconds. Usage: node tools/bench/phone.mjs BUNDLE TEXT, where TEXT is on the first page.
import { readFileSync } from 'node:fs';
import vm from 'node:vm';

const [bundle, wanted] = process.argv.slice(2);
const size = { width: 390, height: 844, scale: 2, fontScale: 1 };
const edges = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 40, left: 0, right: 0, bottom: 20 } };
const nothing = () => {};

/** Stubs for app modules whose native side has to return real values. */
const standIns = {
  'src/core/platform/kv.ts': () => {
    const texts = new Map();
    return {
      kv: {
        get: async (key) => texts.get(key) ?? null,
        set: async (key, value) => void texts.set(key, value),
        remove: async (key) => void texts.delete(key),
        keys: async () => [...texts.keys()],
      },
    };
  },
  'src/core/platform/fonts.ts': () => ({ loadFonts: async () => {} }),
  'src/core/platform/device.ts': () => ({
    device: {
      app: { name: 'app', version: '1', build: '1' },
      describe: async () => ({ line: '', data: {} }),
      isRooted: async () => false,
    },
  }),
  'src/core/http/http.ts': (real) => {
    const fail = () => Promise.reject(new Error('no connection'));
    return { ...real, httpGet: fail, httpPost: fail };
  },
};

/** Constants of native modules. */
const constants = {
  PlatformConstants: { reactNativeVersion: { major: 0, minor: 88, patch: 1 }, Version: 34, isTesting: false },
  DeviceInfo: { Dimensions: { window: size, screen: size, windowPhysicalPixels: size, screenPhysicalPixels: size } },
  SourceCode: { scriptURL: 'file://app' },
  RNCSafeAreaContext: { initialWindowMetrics: edges },
  I18nManager: { isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'en' },
};

class Native {}

/** A stub for any other native module: each property is another stub, and each call returns undefined. */
function anything(name) {
  const known = {
    // biome-ignore lint/suspicious/noThenProperty: a promise would wait for it
    then: undefined,
    [Symbol.toPrimitive]: () => 0,
    [Symbol.iterator]: function* () {},
    getConstants: () => constants[name] ?? {},
  };
  return new Proxy(Native, {
    get: (_, key) => {
      if (key === 'prototype') return Native.prototype;
      return key in known ? known[key] : anything(`${name}.${String(key)}`);
    },
    apply: nothing,
    construct: () => ({}),
  });
}
const nativeModule = (name) => (name === 'NativeMicrotasksCxx' ? { queueMicrotask } : anything(name));

const node = () => ({});
const methods = (names, method) => Object.fromEntries(names.split(' ').map((name) => [name, method]));
let isDrawn = false;
let tell = nothing;

/** A stub for the native renderer. It only looks for the text. */
const drawing = {
  ...methods('cloneNode cloneNodeWithNewChildren cloneNodeWithNewProps cloneNodeWithNewChildrenAndProps', node),
  ...methods('appendChild appendChildToSet measureLayout setNativeProps dispatchCommand setIsJSResponder', nothing),
  ...methods('sendAccessibilityEvent configureNextLayoutAnimation', nothing),
  createNode(_tag, name, _root, props, handle) {
    if (props?.text === wanted) isDrawn = true;
    if (name === 'RNCSafeAreaProvider') setTimeout(() => tell(handle, 'topInsetsChange', edges));
    return node();
  },
  completeRoot() {
    if (!isDrawn) return;
    const { user, system } = process.cpuUsage(start);
    console.log((user + system) / 1000);
    process.exit(0);
  },
  registerEventHandler: (handler) => {
    tell = handler;
  },
  createChildSet: () => [],
  measure: (_node, answer) => answer(0, 0, size.width, size.height, 0, 0),
  measureInWindow: (_node, answer) => answer(0, 0, size.width, size.height),
  unstable_getCurrentEventPriority: () => 16,
  unstable_DefaultEventPriority: 16,
  unstable_DiscreteEventPriority: 1,
  unstable_ContinuousEventPriority: 4,
  unstable_IdleEventPriority: 536870912,
};

const scheduler = {
  unstable_scheduleCallback(_priority, work) {
    const task = { work };
    setTimeout(() => {
      for (let rest = task.work?.(false); typeof rest === 'function'; ) rest = rest(false);
    });
    return task;
  },
  unstable_cancelCallback: (task) => {
    task.work = null;
  },
  unstable_shouldYield: () => false,
  unstable_requestPaint: nothing,
  unstable_now: () => performance.now(),
  unstable_getCurrentPriorityLevel: () => 3,
  unstable_ImmediatePriority: 1,
  unstable_UserBlockingPriority: 2,
  unstable_NormalPriority: 3,
  unstable_LowPriority: 4,
  unstable_IdlePriority: 5,
};

class Emitter {
  addListener() {
    return { remove: nothing };
  }
}
const entries = {};
/** The globals of the phone's JavaScript engine. Others, such as `URL`, come with the bundle. */
const phone = {
  ...{ console, performance, atob, btoa },
  ...{ setTimeout, clearTimeout, setInterval, clearInterval, setImmediate, queueMicrotask },
  requestAnimationFrame: (draw) => setTimeout(() => draw(performance.now()), 16),
  cancelAnimationFrame: clearTimeout,
  // Without it the bundle installs its own promise polyfill.
  HermesInternal: { hasPromise: () => true },
  nativePerformanceNow: () => performance.now(),
  nativeLoggingHook: nothing,
  __turboModuleProxy: nativeModule,
  nativeModuleProxy: new Proxy({}, { get: (_, name) => nativeModule(String(name)) }),
  nativeFabricUIManager: drawing,
  nativeRuntimeScheduler: scheduler,
  RN$Bridgeless: true,
  RN$enableMicrotasksInReact: true,
  RN$registerCallableModule: (name, entry) => {
    entries[name] = entry;
  },
  expo: {
    ...{ EventEmitter: Emitter, SharedObject: Emitter, SharedRef: Emitter, NativeModule: Emitter },
    getViewConfig: () => null,
    modules: new Proxy({}, { get: (_, name) => anything(String(name)), has: () => true }),
  },
  hasRun(module) {
    const standIn = standIns[module.id];
    if (standIn) module.exports = standIn(module.exports);
  },
};
for (const name of ['global', 'globalThis', 'self', 'window']) phone[name] = phone;

// Patches the bundle's `require` to pass every loaded module to `hasRun`.
const code = readFileSync(bundle, 'utf8').replace(
  /\w+\?\.\(\w+,\w+,\w+,\w+,(\w+),\1\.exports,\w+\)/,
  '$&,globalThis.hasRun($1)',
);
const script = new vm.Script(code);
const context = vm.createContext(phone);
const start = process.cpuUsage();
script.runInContext(context);
entries.AppRegistry().runApplication('main', { rootTag: 11, initialProps: {} });
setTimeout(() => {
  console.log(`"${wanted}" was not drawn within 10 s`);
  process.exit(1);
}, 10_000);

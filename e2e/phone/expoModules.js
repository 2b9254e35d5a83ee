import { createCipheriv, createDecipheriv, createHash, randomBytes, randomUUID } from 'node:crypto';
import { globSync, readFileSync } from 'node:fs';
import { dirname, extname } from 'node:path';
import { DatabaseSync } from 'node:sqlite';

/** The base class of Expo's native modules and of the objects that they return. */
class Events {
  listeners = {};
  addListener(event, listener) {
    this.listeners[event] = [...(this.listeners[event] ?? []), listener];
    if (this.listeners[event].length === 1) this.startObserving(event);
    return { remove: () => this.removeListener(event, listener) };
  }
  startObserving() {}
  removeListener(event, listener) {
    this.listeners[event] = this.listeners[event]?.filter((other) => other !== listener);
  }
  removeAllListeners(event) {
    delete this.listeners[event];
  }
  emit(event, ...details) {
    for (const listener of this.listeners[event] ?? []) listener.apply(this, details);
  }
}

/** AES-GCM. A sealed text is a nonce of 12 bytes, the encrypted text, and a tag of 16 bytes. */
function cipher() {
  const bytesOf = (data) => (typeof data === 'string' ? Buffer.from(data, 'base64') : data);
  class EncryptionKey {
    static generate = async (size) => Object.assign(new EncryptionKey(), { key: randomBytes(size / 8) });
    static import = async (text, format) => Object.assign(new EncryptionKey(), { key: Buffer.from(text, format) });
    encoded = async (format) => this.key.toString(format);
  }
  class SealedData {
    static fromCombined = (data) => Object.assign(new SealedData(), { bytes: Buffer.from(bytesOf(data)) });
    combined = async (format) => this.bytes.toString(format);
  }
  return {
    EncryptionKey,
    SealedData,
    async encryptAsync(text, { key }) {
      const nonce = randomBytes(12);
      const sealing = createCipheriv('aes-256-gcm', key, nonce);
      return SealedData.fromCombined(
        Buffer.concat([nonce, sealing.update(text), sealing.final(), sealing.getAuthTag()]),
      );
    },
    async decryptAsync({ bytes }, { key }) {
      const opening = createDecipheriv('aes-256-gcm', key, bytes.subarray(0, 12)).setAuthTag(bytes.subarray(-16));
      return new Uint8Array(Buffer.concat([opening.update(bytes.subarray(12, -16)), opening.final()]));
    },
  };
}

const sqlite = (databases) => ({
  defaultDatabaseDirectory: '/databases',
  ensureDatabasePathExistsAsync: async () => {},
  NativeDatabase: class {
    constructor(path) {
      databases[path] ??= new DatabaseSync(':memory:');
      this.database = databases[path];
    }
    initAsync = async () => {};
    execAsync = async (source) => this.database.exec(source);
    async prepareAsync(statement, source) {
      statement.prepared = this.database.prepare(source);
    }
  },
  NativeStatement: class {
    async runAsync({ database }, values) {
      const [first = [], ...others] = this.prepared.all(...Object.values(values)).map(Object.values);
      this.others = others;
      return { firstRowValues: first, ...database.prepare('SELECT changes() AS changes').get() };
    }
    getColumnNamesAsync = async () => this.prepared.columns().map(({ name }) => name);
    getAllAsync = async () => this.others;
    stepAsync = async () => this.others.shift();
    finalizeAsync = async () => {};
  },
});

/** `files` holds bytes by address. The address of a folder ends with "/". */
function fileSystem(files) {
  class Path {
    constructor(uri) {
      this.uri = uri;
    }
    validatePath() {
      if (!this.uri.startsWith('file:///')) throw new Error(`Not the address of a file: ${this.uri}`);
    }
    get exists() {
      return this.key in files;
    }
    delete() {
      if (!this.exists) throw new Error(`There is no ${this.uri}`);
      for (const key of Object.keys(files)) if (key.startsWith(this.key)) delete files[key];
    }
  }
  return {
    cacheDirectory: 'file:///cache',
    FileSystemFile: class extends Path {
      get key() {
        return this.uri;
      }
      async write(bytes) {
        if (!(`${dirname(this.uri)}/` in files)) throw new Error(`There is no folder for ${this.uri}`);
        files[this.uri] = new Uint8Array(bytes);
      }
      async bytes() {
        if (!this.exists) throw new Error(`There is no ${this.uri}`);
        return files[this.uri];
      }
    },
    FileSystemDirectory: class extends Path {
      get key() {
        return this.uri.replace(/\/?$/, '/');
      }
      create({ idempotent } = {}) {
        if (this.exists && !idempotent) throw new Error(`${this.uri} exists`);
        files[this.key] = null;
      }
    },
  };
}

/** Sends the app's requests to the local back end. */
function requests(phone) {
  class NativeResponse extends Events {
    get status() {
      return this.reply?.status ?? -1;
    }
    get _rawHeaders() {
      return [...(this.reply?.headers ?? [])];
    }
    async arrayBuffer() {
      return this.content;
    }
  }
  class NativeRequest extends Events {
    #stop = new AbortController();
    constructor(response) {
      super();
      this.response = response;
    }
    cancel = () => this.#stop.abort();
    async start(url, { method, headers, redirect }, body) {
      phone.log.push(`${method} ${url}`);
      if (!phone.hasNetwork) throw new Error('No connection');
      const { signal } = this.#stop;
      const cancelled = new Promise((_, reject) => {
        signal.onabort = () => reject(new Error('Cancelled'));
      });
      const answered = phone.clock.during(async () => {
        const reply = await fetch(url, { method, headers, redirect, body, signal });
        return { reply, content: await reply.arrayBuffer() };
      });
      Object.assign(this.response, await Promise.race([answered, cancelled]));
    }
  }
  return { NativeRequest, NativeResponse };
}

const alarms = (kept) => ({
  getAllScheduledNotificationsAsync: async () => Object.values(kept.alarms),
  async scheduleNotificationAsync(identifier, content, trigger) {
    kept.alarms[identifier] = { identifier, content, trigger };
  },
  async cancelScheduledNotificationAsync(identifier) {
    delete kept.alarms[identifier];
  },
  async cancelAllScheduledNotificationsAsync() {
    kept.alarms = {};
  },
});

/** Answers for the person who holds the phone, as `phone.answers` says. */
function dialogs({ answers, cover, kept, log }) {
  const permission = (what) => {
    const status = kept.permissions[what] ?? 'undetermined';
    return { status, granted: status === 'granted', canAskAgain: status === 'undetermined' };
  };
  const ask = (what) => async () => {
    if (!kept.permissions[what]) {
      log.push(`asks for ${what}`);
      await cover();
      kept.permissions[what] = answers[what];
    }
    return permission(what);
  };
  const pick = (folder) => async () => {
    await cover();
    if (!answers.file) return { canceled: true, assets: null };
    const { name, bytes, mimeType } = answers.file;
    const uri = `file:///cache/${folder}/${randomUUID()}${extname(name)}`;
    Object.assign(kept.files, { [`file:///cache/${folder}/`]: null, [uri]: bytes });
    return { canceled: false, assets: [{ uri, name, fileName: name, mimeType }] };
  };
  return {
    ExpoLocalAuthentication: {
      hasHardwareAsync: async () => true,
      isEnrolledAsync: async () => true,
      supportedAuthenticationTypesAsync: async () => [1],
      async authenticateAsync() {
        log.push('asks for the finger');
        return { success: true };
      },
    },
    ExponentImagePicker: {
      getCameraPermissionsAsync: async () => permission('camera'),
      requestCameraPermissionsAsync: ask('camera'),
      launchCameraAsync: pick('ImagePicker'),
      launchImageLibraryAsync: pick('ImagePicker'),
    },
    ExpoDocumentPicker: { getDocumentAsync: pick('DocumentPicker') },
    ExpoNotificationPermissionsModule: {
      getPermissionsAsync: async () => permission('notifications'),
      requestPermissionsAsync: ask('notifications'),
      getExactAlarmPermissionsAsync: async () => ({ granted: true }),
    },
  };
}

const standIns = (phone) => ({
  ...dialogs(phone),
  AppPrivacy: { clear: async () => void phone.log.push('clears the data of sites') },
  ExpoApplication: {
    applicationId: 'za.co.kelo',
    nativeApplicationVersion: '1.0.0',
    nativeBuildVersion: '1',
    getIosIdForVendorAsync: async () => 'phone-1',
  },
  ExpoAsset: { downloadAsync: async (url) => url },
  ExpoCrypto: {
    getRandomValues: (bytes) => crypto.getRandomValues(bytes),
    randomUUID,
    digestStringAsync: async (algorithm, text, { encoding }) => createHash(algorithm).update(text).digest(encoding),
  },
  ExpoCryptoAES: cipher(),
  ExpoDevice: { isRootedExperimentalAsync: async () => false },
  ExpoFetchModule: requests(phone),
  ExpoImageManipulator: {
    manipulate: (source) => ({
      release() {},
      rotate() {},
      crop() {},
      renderAsync: async () => ({
        release() {},
        async saveAsync() {
          const uri = `file:///cache/ImageManipulator/${randomUUID()}.jpg`;
          Object.assign(phone.kept.files, { 'file:///cache/ImageManipulator/': null, [uri]: phone.kept.files[source] });
          return { uri, width: 1500, height: 2000 };
        },
      }),
    }),
  },
  ExpoFontLoader: { getLoadedFonts: () => [], loadAsync: async () => {} },
  ExpoKeepAwake: { activate: async () => {}, deactivate: async () => {} },
  ExpoNetwork: {
    getNetworkStateAsync: async () => ({ isConnected: phone.hasNetwork }),
    /** An iPhone reports the state to the first listener at once. */
    startObserving(event) {
      if (phone.platform === 'ios') phone.clock.after(10, () => this.emit(event, { isConnected: phone.hasNetwork }));
    },
  },
  ExpoNotificationChannelManager: { setNotificationChannelAsync: async () => null },
  ExpoNotificationPresenter: {
    getPresentedNotificationsAsync: async () => [],
    dismissAllNotificationsAsync: async () => {},
  },
  ExpoNotificationScheduler: alarms(phone.kept),
  ExpoNotificationsEmitter: { getLastNotificationResponse: () => phone.tappedAlarm },
  ExpoSecureStore: {
    getValueWithKeyAsync: async (key) => phone.kept.secrets[key] ?? null,
    async setValueWithKeyAsync(value, key) {
      phone.kept.secrets[key] = value;
    },
  },
  ExpoSharing: { shareAsync: async (uri) => void phone.log.push(`shares ${uri}`) },
  ExpoSQLite: sqlite(phone.kept.databases),
  ExpoWebBrowser: {
    async openBrowserAsync(url) {
      phone.log.push(`shows ${url} in the browser`);
      await phone.cover();
      return { type: 'cancel' };
    },
  },
  FileSystem: fileSystem(phone.kept.files),
  Huawei: { isAvailable: async () => false, deleteToken: async () => {} },
  Sending: { begin: async () => {}, end: async () => {} },
});

const packages = {};
/** The native source of each Expo package for a platform, with the functions that it declares. */
export function nativePackages(platform) {
  if (packages[platform]) return packages[platform];
  const sources = {};
  for (const file of globSync(`{node_modules/expo*,modules/*}/${platform}/**/*.{kt,swift}`)) {
    const [name] = file.split(`/${platform}/`);
    sources[name] = (sources[name] ?? '') + readFileSync(file, 'utf8');
  }
  const declaration = /Function(?:<.*?>)?\("(\w+)"|@JS(?:\(.*\))?\s+(?:\w+ )*func? (\w+)\(/g;
  packages[platform] = Object.values(sources).map((source) => {
    const functions = [...source.matchAll(declaration)].map(([, older, newer]) => older ?? newer);
    const texts = new Set(source.match(/"\w+"/g));
    return { source, functions, texts, words: new Set(source.match(/\w+/g)) };
  });
  return packages[platform];
}

/**
 * Has what the platform has: members that the source doesn't name are left out. A function without a stand-in fails the
 * test, even if the app handles the error.
 */
function moduleOf(name, members, { functions, words }, fail) {
  const module = new Events();
  for (const key of functions)
    module[key] = async () => {
      const error = new Error(`${name}.${key} has no stand-in in e2e/phone/expoModules.js`);
      fail(error);
      throw error;
    };
  for (const key of Object.keys(members)) if (key in module || words.has(key)) module[key] = members[key];
  return module;
}

/** The global through which the app finds Expo's modules and views. */
export function expo(phone) {
  const packageOf = (name) => nativePackages(phone.platform).find(({ texts }) => texts.has(`"${name}"`));
  const members = standIns(phone);
  const find = (modules, name) => {
    const found = typeof name === 'string' && !(name in modules) && packageOf(name);
    if (found) modules[name] = moduleOf(name, members[name] ?? {}, found, phone.fail);
    return modules[name];
  };
  return {
    EventEmitter: Events,
    SharedObject: Events,
    SharedRef: Events,
    NativeModule: Events,
    modules: new Proxy({}, { get: find }),
    getViewConfig(name) {
      const named = (pattern) => [...(packageOf(name)?.source.matchAll(pattern) ?? [])].map(([, word]) => word);
      const events = named(/"on([A-Z]\w+)"/g).map((event) => [`top${event}`, { registrationName: `on${event}` }]);
      const attributes = named(/Prop(?:<.*>)?\("(\w+)"/g).map((attribute) => [attribute, true]);
      return { directEventTypes: Object.fromEntries(events), validAttributes: Object.fromEntries(attributes) };
    },
  };
}

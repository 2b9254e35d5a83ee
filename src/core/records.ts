import type { Day } from './dates';

/** A value that a record may not hold. It names the place and the reason, never the value itself. */
export class ReadError extends Error {
  constructor(
    readonly where: string,
    readonly reason: string,
  ) {
    super(where ? `${where}: ${reason}` : reason);
    this.name = 'ReadError';
  }
}

/** The same failure, seen from outside: only a failure pays for the way to its place. */
function placed(outer: string, error: unknown): unknown {
  if (!(error instanceof ReadError)) return error;
  return new ReadError([outer, error.where].filter(Boolean).join('.'), error.reason);
}

export type KeyMap = Record<string, unknown>;

/** How one kind of value is read from JSON and written back. */
export interface Kind<T> {
  read(value: unknown, where: string): T;
  write(value: T): unknown;
  /** The JSON key, where it differs from the field's name. */
  key?: string;
}

type Shape = Record<string, Kind<unknown>>;
export type ValueOf<K> = K extends Kind<infer T> ? T : never;
export type Values<S> = { [F in keyof S]: ValueOf<S[F]> };

const kindOf = (value: unknown): string =>
  Array.isArray(value) ? 'list' : value === null ? 'nothing' : typeof value === 'object' ? 'object' : typeof value;

export function refuse(where: string, wanted: string, value: unknown): never {
  throw new ReadError(where, `${wanted} expected, ${kindOf(value)} found`);
}

/** A missing key and JSON null both read as null; anything else must be of the kind. */
function optional<T>(wanted: string, accepts: (value: unknown) => value is T): Kind<T | null> {
  return {
    read: (value, where) => {
      if (accepts(value)) return value;
      return value === undefined || value === null ? null : refuse(where, wanted, value);
    },
    write: (value) => value,
  };
}

/** The value, which may not be absent here. */
export const needed = <T>(value: T, where: string): NonNullable<T> => value ?? refuse(where, 'value', value);

export const isKeyMap = (value: unknown): value is KeyMap =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const text = optional('text', (value) => typeof value === 'string');
export const flag = optional('truth value', (value) => typeof value === 'boolean');
export const whole = optional('whole number', (value): value is number => Number.isSafeInteger(value));
export const real = optional('number', (value): value is number => Number.isFinite(value));
export const keyMap = optional('object', isKeyMap);
export const anything = optional('value', (value): value is NonNullable<unknown> => value !== undefined);

/** One of these texts. Any other reads as null: back ends learn new words before the app does. */
export const oneOf = <T extends string>(...known: T[]): Kind<T | null> => ({
  read: (value, where) => {
    const given = text.read(value, where);
    return known.find((word) => word === given) ?? null;
  },
  write: (value) => value,
});

/** A calendar date, kept as "YYYY-MM-DD" so that no time zone can shift it. */
export const day: Kind<Day | null> = {
  read: (value, where) => {
    const given = text.read(value, where);
    if (given === null) return null;
    const date = /^\d{4}-\d{2}-\d{2}/.exec(given)?.[0];
    return date && !Number.isNaN(Date.parse(given)) ? (date as Day) : refuse(where, 'date', value);
  },
  write: (value) => value,
};

/** A date with its time, kept as it came: a text in UTC stays in UTC, a local one stays local. */
export const moment: Kind<string | null> = {
  read: (value, where) => {
    const given = text.read(value, where);
    return given === null || !Number.isNaN(Date.parse(given)) ? given : refuse(where, 'date and time', value);
  },
  write: (value) => value,
};

/** Many of a kind. The list itself is handed on when reading changes nothing in it. */
export function list<T>(item: Kind<T>): Kind<NonNullable<T>[] | null> {
  return {
    read: (value, where) => {
      if (value === undefined || value === null) return null;
      if (!Array.isArray(value)) return refuse(where, 'list', value);
      let elements = value;
      let at = 0;
      try {
        for (const element of value) {
          const read = item.read(element, '') ?? refuse('', 'element', element);
          if (read !== element) {
            if (elements === value) elements = [...value];
            elements[at] = read;
          }
          at += 1;
        }
      } catch (error) {
        throw placed(`${where}[${at}]`, error);
      }
      return elements;
    },
    write: (value) => value?.map((element) => item.write(element)) ?? null,
  };
}

/** The same kind under another JSON key. */
export const named = <T>(key: string, kind: Kind<T>): Kind<T> => ({ ...kind, key });

/** The same kind, refused when it is absent. */
export const required = <T>(kind: Kind<T>): Kind<NonNullable<T>> => ({
  ...kind,
  read: (value, where) => kind.read(value, where) ?? refuse(where, 'value', value),
});

/** The same kind, with a value that stands for an absent one. */
export const or = <T>(kind: Kind<T>, absent: NonNullable<T>): Kind<NonNullable<T>> => ({
  ...kind,
  read: (value, where) => kind.read(value, where) ?? absent,
});

/** An own property only: "constructor" is no key of a reply. */
export const own = (map: KeyMap, key: string): unknown => (Object.hasOwn(map, key) ? map[key] : undefined);

interface Written {
  toMap(): KeyMap;
  toJson(): string;
}

interface RecordClass<S extends Shape> {
  new (values?: Partial<Values<S>>): Values<S> & Written;
  fromMap<R>(this: new (values?: Partial<Values<S>>) => R, map: unknown, where?: string): R;
  fromJson<R>(this: new (values?: Partial<Values<S>>) => R, json: string): R;
}

/** Any class that `record` made, or one that extends it. */
type RecordType = (new (values?: never) => Written) & { fromMap: unknown };

const read = <C extends RecordType>(type: C, map: unknown, where: string) =>
  (type as unknown as { fromMap(map: unknown, where: string): InstanceType<C> }).fromMap(map, where);

const fieldsOf = (shape: Shape) =>
  Object.entries(shape).map(([field, kind]) => ({ field, kind, key: kind.key ?? field }));

/** Stands for values that are still to be read: the constructor leaves their fields alone. */
const unread: KeyMap = {};

type Constructor = new (values: KeyMap) => KeyMap;
const ownFields = new WeakMap<Constructor, boolean>();

/** An empty record of the class. Its constructor takes time, so it runs only where the class has fields of its own. */
function emptyOf(type: Constructor): KeyMap {
  if (ownFields.get(type) === false) return Object.create(type.prototype);
  const made = new type(unread);
  if (!ownFields.has(type)) ownFields.set(type, Object.keys(made).length > 0);
  return made;
}

/** A class of records from one declaration of its fields: constructor, `fromMap`, `toMap` and their JSON forms. */
export function record<S extends Shape>(shape: S): RecordClass<S> {
  const fields = fieldsOf(shape);

  class Fields {
    [field: string]: unknown;

    constructor(values: KeyMap = {}) {
      if (values === unread) return;
      for (const { field } of fields) this[field] = own(values, field) ?? null;
    }

    static fromMap(map: unknown, where = '') {
      if (!isKeyMap(map)) return refuse(where, 'object', map);
      // `this` is the class that extends these fields.
      const made = emptyOf(this);
      try {
        for (const { field, kind, key } of fields) made[field] = kind.read(own(map, key), key);
      } catch (error) {
        throw placed(where, error);
      }
      return made;
    }

    static fromJson(json: string) {
      return this.fromMap(parseJson(json));
    }

    toMap(): KeyMap {
      return Object.fromEntries(fields.map(({ field, kind, key }) => [key, kind.write(this[field])]));
    }

    toJson(): string {
      return JSON.stringify(this.toMap());
    }
  }
  return Fields as unknown as RecordClass<S>;
}

/** A record within a record. */
export function nested<C extends RecordType>(type: C): Kind<InstanceType<C> | null> {
  return {
    read: (value, where) => (value === undefined || value === null ? null : read(type, value, where)),
    write: (value) => value?.toMap() ?? null,
  };
}

type OrMissing<T> = null extends T ? T | undefined : T;

/**
 * An object that is only read: the parsed one itself, with undefined for what is missing, unless a field has to be
 * converted. Where thousands come it takes a fraction of a record's time.
 */
export function plain<S extends Shape>(shape: S): Kind<{ readonly [F in keyof S]: OrMissing<ValueOf<S[F]>> } | null> {
  const fields = fieldsOf(shape);
  return {
    read: (map, where) => {
      if (map === undefined || map === null) return null;
      if (!isKeyMap(map)) return refuse(where, 'object', map);
      let made = map;
      try {
        for (const { field, kind, key } of fields) {
          const given = own(map, key) ?? null;
          const value = kind.read(given, key);
          if (value === given && field === key) continue;
          if (made === map) made = { ...map };
          made[field] = value;
        }
      } catch (error) {
        throw placed(where, error);
      }
      return made as never;
    },
    write: (value) => value,
  };
}

/** `JSON.parse` quotes the text it failed on, which may hold a secret; this says only that it failed. */
export function parseJson(json: string, where = ''): unknown {
  try {
    return JSON.parse(json);
  } catch {
    throw new ReadError(where, 'JSON expected');
  }
}

/** Every element of a JSON list as a record. */
export const recordsFromJson = <C extends RecordType>(type: C, json: string): InstanceType<C>[] =>
  required(list(nested(type))).read(parseJson(json), '');

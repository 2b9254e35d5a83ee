import type { Day } from './days';

/** The message names the place and the reason, never the value: it may be private. */
export class ReadError extends Error {
  constructor(
    readonly where: string,
    readonly reason: string,
  ) {
    super(where ? `${where}: ${reason}` : reason);
    this.name = 'ReadError';
  }
}

/** The same error with the outer place in front. Paths are built only on failure, to keep reading fast. */
function placed(outer: string, error: unknown): unknown {
  if (!(error instanceof ReadError)) return error;
  return new ReadError([outer, error.where].filter(Boolean).join('.'), error.reason);
}

export type KeyMap = Record<string, unknown>;

/** How one kind of value is read from JSON and written back. */
export interface Kind<T> {
  read(value: unknown, where: string): T;
  /** Without it the value is written as it is. */
  write?(value: T): unknown;
  /** The JSON key, if it isn't the field's name. */
  key?: string;
}

const written = <T>(kind: Kind<T>, value: T): unknown => (kind.write ? kind.write(value) : value);

type Shape = Record<string, Kind<unknown>>;
export type ValueOf<K> = K extends Kind<infer T> ? T : never;
export type Values<S> = { [F in keyof S]: ValueOf<S[F]> };

const kindOf = (value: unknown): string =>
  Array.isArray(value) ? 'list' : value === null ? 'nothing' : typeof value === 'object' ? 'object' : typeof value;

export function refuse(where: string, wanted: string, value: unknown): never {
  throw new ReadError(where, `${wanted} expected, ${kindOf(value)} found`);
}

/** A missing key and JSON null both read as null; any other value must have the right type. */
function optional<T>(wanted: string, accepts: (value: unknown) => value is T): Kind<T | null> {
  return {
    read: (value, where) => {
      if (accepts(value)) return value;
      return value === undefined || value === null ? null : refuse(where, wanted, value);
    },
  };
}

/** Fails when the value is absent. */
export const needed = <T>(value: T, where: string): NonNullable<T> => value ?? refuse(where, 'value', value);

export const isKeyMap = (value: unknown): value is KeyMap =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const text = optional('text', (value) => typeof value === 'string');
export const flag = optional('truth value', (value) => typeof value === 'boolean');
export const whole = optional('whole number', (value): value is number => Number.isSafeInteger(value));
export const real = optional('number', (value): value is number => Number.isFinite(value));
export const keyMap = optional('object', isKeyMap);
export const anything = optional('value', (value): value is NonNullable<unknown> => value !== undefined);

/** One of these texts. Any other reads as null: back ends add values that this version of the app doesn't know. */
export const oneOf = <T extends string>(...known: T[]): Kind<T | null> => ({
  read: (value, where) => {
    const given = text.read(value, where);
    return known.find((word) => word === given) ?? null;
  },
});

/** Whether a text begins with a calendar date, as "2026-05-04" or "2026-05-04T10:00". */
export const isDate = (given: string): boolean => /^\d{4}-\d{2}-\d{2}/.test(given) && !Number.isNaN(Date.parse(given));

/** A calendar date, kept as "YYYY-MM-DD" so that no time zone can shift it. */
export const day: Kind<Day | null> = {
  read: (value, where) => {
    const given = text.read(value, where);
    if (given === null) return null;
    return isDate(given) ? (given.slice(0, 10) as Day) : refuse(where, 'date', value);
  },
};

/** A date with its time, kept as it came: UTC stays UTC, local time stays local. */
export const moment: Kind<string | null> = {
  read: (value, where) => {
    const given = text.read(value, where);
    return given === null || !Number.isNaN(Date.parse(given)) ? given : refuse(where, 'date and time', value);
  },
};

export function list<T>(item: Kind<T>): Kind<NonNullable<T>[] | null> {
  return {
    read: (value, where) => {
      if (value === undefined || value === null) return null;
      if (!Array.isArray(value)) return refuse(where, 'list', value);
      let at = 0;
      try {
        return value.map((element, index) => {
          at = index;
          return item.read(element, '') ?? refuse('', 'element', element);
        });
      } catch (error) {
        throw placed(`${where}[${at}]`, error);
      }
    },
    write: (value) => value?.map((element) => written(item, element)) ?? null,
  };
}

/** The same kind under another JSON key. */
export const named = <T>(key: string, kind: Kind<T>): Kind<T> => ({ ...kind, key });

/** The same kind, but it fails when the value is absent. */
export const required = <T>(kind: Kind<T>): Kind<NonNullable<T>> => ({
  ...kind,
  read: (value, where) => kind.read(value, where) ?? refuse(where, 'value', value),
});

/** The same kind, with a default for an absent value. */
export const or = <T>(kind: Kind<T>, absent: NonNullable<T>): Kind<NonNullable<T>> => ({
  ...kind,
  read: (value, where) => kind.read(value, where) ?? absent,
});

/** Own properties only: "constructor" must not be found in a reply. */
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

/** Passed to the constructor when `fromMap` sets the fields. */
const unread: KeyMap = {};

/** Makes a class of records from a list of fields, with constructor, `fromMap`, `toMap` and their JSON forms. */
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
      const made = new this(unread);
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
      return Object.fromEntries(fields.map(({ field, kind, key }) => [key, written(kind, this[field])]));
    }

    toJson(): string {
      return JSON.stringify(this.toMap());
    }
  }
  return Fields as unknown as RecordClass<S>;
}

export function nested<C extends RecordType>(type: C): Kind<InstanceType<C> | null> {
  return {
    read: (value, where) => (value === undefined || value === null ? null : read(type, value, where)),
    write: (value) => value?.toMap() ?? null,
  };
}

type OrMissing<T> = null extends T ? T | undefined : T;

/**
 * A read-only object without a class, much faster than `record` for thousands of items. It is the parsed JSON itself,
 * copied only when a field must be converted; missing fields are undefined.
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
  };
}

/** `JSON.parse` quotes the text in its error, and the text may hold a secret. This error doesn't. */
export function parseJson(json: string, where = ''): unknown {
  try {
    return JSON.parse(json);
  } catch {
    throw new ReadError(where, 'JSON expected');
  }
}

export const recordsFromJson = <C extends RecordType>(type: C, json: string): InstanceType<C>[] =>
  required(list(nested(type))).read(parseJson(json), '');

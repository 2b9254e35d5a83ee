import { getOS } from '../getOS';
import { dependantCode, memberNumber } from '../memberNumber';
import { Observer } from '../Observer';
import { anything, type KeyMap, type Kind, ReadError, record, text } from '../records';
import { toName } from '../utils';
import { configuration, Variables } from '../Variables';

/** 0 is the member's own account, 1 a person of her family. A missing type counts as 1. */
const userType: Kind<number | null> = {
  read: (value, where) => {
    const type = Number(value ?? 1);
    if (Number.isInteger(type)) return type;
    throw new ReadError(where, 'whole number expected');
  },
};

const firstWord: Kind<string | null> = {
  read: (value, where) => text.read(value, where)?.split(' ')[0] ?? null,
};

/** The signed-in member, a person of her family, or one entered for a booking. */
export class User extends record({
  uuid: text,
  /** The back end's id: a whole number after the legacy sign-in, a text after single sign-on. */
  id: anything,
  uniquePersonId: text,
  firstName: firstWord,
  lastName: text,
  idNumber: text,
  mobileNumber: text,
  emailAddress: text,
  dob: text,
  gender: text,
  nationality: text,
  username: text,
  userType,
  password: text,
  keloToken: text,
  profileUrl: text,
  memberNumber,
  dependantCode,
  planNo: text,
  planName: text,
  referralCode: text,
  fullAddress: text,
  suite: text,
  streetAddress: text,
  city: text,
  country: text,
  postalCode: text,
  maritalStatus: text,
  firebaseToken: text,
}) {
  private readonly graph = new Observer<{ user?: KeyMap; appVersion?: string | null; os?: string }>({});

  /** Leaves out the push token, which belongs to the phone. */
  override toMap(): KeyMap {
    const { firebaseToken, ...map } = super.toMap();
    return map;
  }

  /** The request headers that identify the member. */
  get credentials(): Record<string, string | null> {
    return { id: String(this.id), authorization: this.keloToken, scheme: configuration().scheme };
  }

  /** The name for greetings. */
  get friendlyName(): string {
    return toName(this.firstName?.split(' ')[0] ?? this.username ?? '');
  }

  /** Sends a new value about this person to the web pages on the home page. They never get a secret. */
  updateGraph(key: string, value: unknown): void {
    const { user = this.toMap() } = this.graph.latest;
    this.graph.setValue({
      user: { ...user, keloToken: '', password: '', [key]: value },
      appVersion: Variables.appVersion,
      os: getOS(),
    });
  }

  listen(listener: (graph: KeyMap) => void): () => void {
    return this.graph.listen(listener);
  }
}

/** Does nothing in editions without such web pages, or for an empty value. */
export function updateGraph(key: string, value: unknown): void {
  const { config, primaryUser } = Variables;
  if (!config?.vivraEnabled && !config?.webcoreEnabled) return;
  const empty = value === null || value === undefined || value === '' || value === '[]';
  if (!empty && !(Array.isArray(value) && value.length === 0)) primaryUser?.updateGraph(key, value);
}

import { changeState } from '../../core/AppStatus';
import { deviceInfo } from '../../core/deviceInfo';
import { Api } from '../../core/http/Api';
import type { Fields } from '../../core/http/http';
import { logData } from '../../core/log/journey';
import { LogUtils } from '../../core/log/LogUtils';
import { orNull } from '../../core/log/orNull';
import { User } from '../../core/models/User';
import { Observer } from '../../core/Observer';
import { isKeyMap, type KeyMap, own, parseJson, text } from '../../core/records';
import { memberChanges, sameMember } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { removeNullValues } from '../../core/utils';
import { getString, Variables } from '../../core/Variables';
import { whenIdle } from '../../core/whenIdle';
import { MedicalAidBloc } from '../member';
import { type Picture, saveUserOrganisation, sendPicture, sendPushToken } from './accountRequests';
import { escapeXml, loginForm, type Registration, registrationForm } from './legacyForms';
import { peopleStore } from './peopleStore';
import { formatUserFromServer } from './userAdapter';

const personIn = (reply: string | null): User => formatUserFromServer(parseJson(reply ?? ''));

/** The whole app waits for this answer, and the page that can try again comes only after it. */
const TOKEN_TIMEOUT = 10_000;

/** Why somebody is refused. A record that cannot be used is no reason: it holds the person's token. */
const reasonIn = (reply: string | null): string | null => (reply?.trimStart().startsWith('{') ? null : reply);

const isSignedIn = (user: User): boolean =>
  Variables.primaryUser !== null && String(Variables.primaryUser.id) === String(user.id);

interface Question {
  /** What the loading view says meanwhile. */
  waiting: string;
  /** Of a try that the member can cancel. */
  signal?: AbortSignal;
}

interface Arrival extends Pick<Question, 'signal'> {
  /** To whom the stores belong from now on. */
  owner?: unknown;
  /** Kept for the next start. */
  dependantCode?: string;
}

/** Who is signed in, who else is kept on the phone, and the ways to sign in, change an account and sign out. */
export class UserManagementBloc {
  private static only: UserManagementBloc | null = null;

  /** The account, then the family people, as last read. */
  static users: User[] = [];
  /** The one-time PIN of the last successful activation, registration or update. */
  static otp: string | null = null;
  /** The user name of the last administrator sign-in, as typed. */
  static userId: string | null = null;
  static defaultOTP: string | null = null;

  static readonly saveUserOrganisation = saveUserOrganisation;

  /** The text of the loading view; null while nothing is waited for. */
  readonly loading = new Observer<string | null>(null);
  readonly userStream = new Observer<User | null>(null);
  readonly usersStream = new Observer<User[]>([]);
  /** The signed-in person; between a registration or recovery and its one-time PIN the person found by it. */
  user: User | null = null;

  private constructor() {
    whenIdle(() => void UserManagementBloc.setDefaultOTP());
  }

  static get instance(): UserManagementBloc {
    UserManagementBloc.only ??= new UserManagementBloc();
    return UserManagementBloc.only;
  }

  // The people on the phone

  /** The only account, whatever its type; among several the last one of the member's own. */
  static getPrimaryUser(users: readonly User[] | null): User | null {
    if (users?.length === 1) return users[0] ?? null;
    return users?.findLast((user) => user.userType === 0) ?? null;
  }

  async getUsers(): Promise<User[]> {
    const accounts = await peopleStore.accounts();
    const primaryUser = UserManagementBloc.getPrimaryUser(accounts);
    // While nobody is signed in, the last member's family stays unread.
    const users = primaryUser ? [...accounts, ...(await peopleStore.family())] : accounts;
    this.publish(primaryUser, users);
    return users;
  }

  /** Stores an account, and answers who is signed in then. */
  async save(user: User): Promise<User | null> {
    await peopleStore.saveAccount(user);
    await this.getUsers();
    return this.user;
  }

  /** Only accounts have an id of the back end: anybody else is family. */
  async saveUserChanges(user: User): Promise<User> {
    await (user.id === null ? peopleStore.saveFamily(user) : peopleStore.saveAccount(user));
    return user;
  }

  async saveUser(user: User): Promise<User> {
    this.loading.setValue(getString().saving);
    try {
      await this.saveUserChanges(user);
      await this.getUsers();
      return user;
    } finally {
      this.loading.setValue(null);
    }
  }

  /** The people whom the member has added on this phone. */
  getFamily(): Promise<User[]> {
    return peopleStore.family();
  }

  async removeFromFamily(user: User): Promise<void> {
    await peopleStore.removeFamily(user);
    await this.getUsers();
  }

  /** The person's stored form with the changes over it; a change without a value leaves the old one. */
  mergeChanges(user: User, changes: KeyMap): KeyMap {
    return { ...user.toMap(), ...removeNullValues(changes) };
  }

  resetUser(): void {
    UserManagementBloc.otp = null;
    UserManagementBloc.userId = null;
    this.publish(null, []);
  }

  private publish(primaryUser: User | null, users: User[]): void {
    UserManagementBloc.users = users;
    this.user = primaryUser;
    Variables.primaryUser = primaryUser;
    this.userStream.setValue(primaryUser);
    this.usersStream.setValue(users);
  }

  // Signing in and out

  /**
   * With e-mail address and password. An empty text when refused: this back end doesn't word its reasons for members.
   * Null when cancelled, or when no usable answer came; rejects without a connection.
   */
  async login(answers: Fields, signal?: AbortSignal): Promise<User | '' | null> {
    return this.whileWaiting({ waiting: getString().checkingYourDetails, signal }, async () => {
      const reply = await this.request('user/login', await loginForm(answers), signal);
      const user = await orNull('user_management_login', () => this.takeOver(personIn(reply), { signal }));
      return user ?? (reasonIn(reply) === null ? null : '');
    });
  }

  /** With the administrator's credentials. A text is the reason of a refusal, if it gives one; otherwise as `login`. */
  async soapLogin(
    dependantCode: string,
    password: string,
    userName: string,
    signal?: AbortSignal,
  ): Promise<User | string | null> {
    const form = { username: escapeXml(userName), password: escapeXml(password), dependantCode };
    return this.whileWaiting({ waiting: getString().loggingIn, signal }, async () => {
      const reply = await this.request('velt/user/auth', form, signal);
      const user = await orNull('soap_login', () => this.takeOver(personIn(reply), { dependantCode, signal }));
      if (!user) return reasonIn(reply);
      MedicalAidBloc.beneficiaryNumber = dependantCode;
      UserManagementBloc.userId = userName;
      return user;
    });
  }

  /** Adopts the person whom the identity service knows under this account. */
  async b2cLogin(user: User, account: string, signal?: AbortSignal): Promise<User | null> {
    const signedIn = await this.takeOver(user, { owner: account, signal });
    if (signedIn) MedicalAidBloc.beneficiaryNumber = user.dependantCode;
    return signedIn;
  }

  /** The signed-in person as the back end confirms them; null when it refuses the token. Fails when it does neither. */
  async validateToken(): Promise<User | null> {
    const isSameMember = sameMember();
    const reply = await Api.call('user/token/validate', {}, { timeout: TOKEN_TIMEOUT });
    if (!isSameMember()) return null;
    if (reply && 'response' in reply) {
      this.user = this.renewed(personIn(reply.response));
      Variables.primaryUser = this.user;
      return this.saveUserChanges(this.user);
    }
    // A server that is down says nothing of the token.
    if (!reply || reply.status >= 500) throw new Error('No answer on the token');
    void LogUtils.log('validate_token', 'refused');
    return null;
  }

  /** Leaves the open pages alone: whoever signs the member out closes them too. */
  async logout(): Promise<void> {
    // Afterwards there is nobody left to report for.
    void logData('/profile', '/logout');
    // Forgotten before the first wait, so that no late reply brings the member back.
    this.resetUser();
    memberChanges();
    await peopleStore.removeAccounts();
    changeState('isLoggedOut');
  }

  /** Makes this the only account. Another person's data leaves the stores before anything of this one is kept. */
  private async takeOver(user: User, { owner = user.id, dependantCode, signal }: Arrival): Promise<User | null> {
    // A member who merely confirms a password loses nothing that is loaded.
    const isConfirmation = isSignedIn(user);
    // First of all: what still comes for the earlier member must not be kept in the emptied stores.
    if (!isConfirmation) memberChanges();
    await peopleStore.claimFor(owner);
    // A full phone keeps nothing, but lets her in.
    if (dependantCode !== undefined)
      await orNull('dependant_code', () => SecureData.saveData('dependantCode', dependantCode));
    await peopleStore.removeAccounts();
    const signedIn = await this.save(this.renewed(user));
    if (isConfirmation || !signal?.aborted) return signedIn;
    // The phone was still writing when the try was cancelled.
    await this.logout();
    return null;
  }

  /** A reply knows less than the phone, such as no plan: what it leaves open stays as it was. */
  private renewed(reply: User): User {
    const { primaryUser } = Variables;
    if (!primaryUser || !isSignedIn(reply)) return reply;
    const known = Object.entries(reply.toMap()).filter(([, value]) => value !== '');
    return User.fromMap(this.mergeChanges(primaryUser, Object.fromEntries(known)));
  }

  // Accounts

  /** The person whom the back end registered. Nobody is signed in before a one-time PIN confirms it. */
  async register(answers: KeyMap, registration: Registration = {}, signal?: AbortSignal): Promise<User | null> {
    const { updatingAccount, creatingAccount } = getString();
    const waiting = registration.isUpdate ? updatingAccount : creatingAccount;
    const reply = await this.ask('user/register', registrationForm(answers, registration), { waiting, signal });
    return orNull('user_management_register', () => {
      this.user = personIn(reply);
      UserManagementBloc.otp = registration.otp ?? null;
      return this.user;
    });
  }

  /** Changes the signed-in person's account. */
  async updateUser(changes: KeyMap, otp: string, signal?: AbortSignal): Promise<User | null> {
    const { primaryUser } = Variables;
    if (!primaryUser) return null;
    const answers = { ...this.mergeChanges(primaryUser, changes), firstName: changes.firstName ?? null };
    const reply = await this.register(answers, { isUpdate: true, otp }, signal);
    if (reply) return this.save(this.renewed(reply));
    // A refused PIN would be refused again.
    UserManagementBloc.otp = null;
    return null;
  }

  /** Has the back end send a one-time PIN to the person with this id. */
  async requestOTP(id: unknown, { waiting = 'Validating user', signal }: Partial<Question> = {}): Promise<void> {
    if (id !== null && id !== undefined) await this.ask('otp/request', { id: String(id) }, { waiting, signal });
  }

  /** Activates an account with its one-time PIN and signs the person in. */
  async otpAuth(user: User, otp: string, signal?: AbortSignal): Promise<User | null> {
    const form = { otp, id: String(user.id) };
    return this.whileWaiting({ waiting: getString().verifyingOtp, signal }, async () => {
      const reply = await this.request('user/activate', form, signal);
      const signedIn = await orNull('otp_auth', () => this.takeOver(personIn(reply), { signal }));
      if (signedIn) UserManagementBloc.otp = otp;
      return signedIn;
    });
  }

  /** The person whom forgotten details belong to. Nobody is signed in before a one-time PIN confirms it. */
  async recover(answers: Fields, signal?: AbortSignal): Promise<User | null> {
    const form = { ...answers, DeviceInfo: await deviceInfo() };
    const reply = await this.ask('otp/reset', form, { waiting: getString().loggingIn, signal });
    return orNull('user_management_recover', () => {
      this.user = personIn(reply);
      return this.user;
    });
  }

  /** The new picture's address, null once there is none any more. Fails, and keeps the old one, unless the change is taken. */
  async updateUserProfilePicture(picture: Picture | null = null): Promise<string | null> {
    const { primaryUser } = Variables;
    if (!primaryUser) return null;
    const isSameMember = sameMember();
    this.loading.setValue(getString().saving);
    try {
      const url = await sendPicture(primaryUser, picture);
      if (!isSameMember()) return null;
      primaryUser.profileUrl = url;
      await this.save(primaryUser);
      return url;
    } catch (error) {
      void LogUtils.log('update_user_profile_picture', error);
      throw error;
    } finally {
      this.loading.setValue(null);
    }
  }

  /** Tells the back end where push messages reach the signed-in member. */
  static async savePushToken(token: string): Promise<void> {
    if (Variables.primaryUser) await sendPushToken(Variables.primaryUser, token);
  }

  static setDefaultOTP(): Promise<string | null> {
    return orNull('set_default_otp', async () => {
      const reply = parseJson((await Api.apiPost('otp/default')) ?? '');
      UserManagementBloc.defaultOTP = isKeyMap(reply) ? text.read(own(reply, 'otp'), 'otp') : null;
      return UserManagementBloc.defaultOTP;
    });
  }

  /** As `request`, while the loading view says what is waited for. */
  private ask(path: string, form: Fields, question: Question): Promise<string | null> {
    return this.whileWaiting(question, () => this.request(path, form, question.signal));
  }

  private async whileWaiting<T>({ waiting, signal }: Question, work: () => Promise<T>): Promise<T> {
    if (!signal?.aborted) this.loading.setValue(waiting);
    try {
      return await work();
    } finally {
      // The loading text may by now be that of the next try.
      if (!signal?.aborted) this.loading.setValue(null);
    }
  }

  /** The legacy back end's reply; null too when its try was cancelled or its member has gone meanwhile. */
  private async request(path: string, form: Fields, signal?: AbortSignal): Promise<string | null> {
    if (signal?.aborted) return null;
    const isSameMember = sameMember();
    const reply = await Api.apiPost(path, form);
    return signal?.aborted || !isSameMember() ? null : reply;
  }
}

import { understand } from '../../clients/ask';
import { type Picture, sendPicture, sendPushToken } from '../../clients/product/account';
import { settle } from '../../clients/settle';
import { reported } from '../../clients/sign-on/requests';
import { changeState } from '../../core/AppStatus';
import { deviceInfo } from '../../core/deviceInfo';
import { Api } from '../../core/http/Api';
import { CallFailure, type Fields } from '../../core/http/http';
import { isRefused, Refusal } from '../../core/http/Refusal';
import { logData } from '../../core/log/journey';
import { LogUtils } from '../../core/log/LogUtils';
import { orNull } from '../../core/log/orNull';
import { accepted, type Result } from '../../core/models/Result';
import { User } from '../../core/models/User';
import { partOf } from '../../core/Observer';
import { isKeyMap, type KeyMap, own, parseJson, text } from '../../core/records';
import { memberChanges, onMemberChange, people } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { removeNullValues } from '../../core/utils';
import { getString, Variables } from '../../core/Variables';
import { whenIdle } from '../../core/whenIdle';
import { sendAndVerify } from '../../forms/flow/sendAndVerify';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { MedicalAidBloc } from '../member';
import { escapeXml, loginForm, type Registration, registrationForm } from './legacyForms';
import { peopleStore } from './peopleStore';
import { tellUnlessKept } from './tellUnlessKept';
import { formatUserFromServer } from './userAdapter';

const personIn = (reply: string): User => formatUserFromServer(parseJson(reply));

/** The whole app waits for this answer, and the page that can try again comes only after it. */
const TOKEN_TIMEOUT = 10_000;

/** Names nobody: who was here before is no business of the person who signs in. */
async function agreesToEmpty(): Promise<boolean> {
  const { continueText, cancel } = getString();
  const message = 'What others have kept on this phone goes, also their reminders.';
  return (await AlertPage.show('Sign in on this phone?', message, [continueText, cancel])) === 0;
}

/** In reply to these the status 401 speaks of the member's access; in reply to a sign-in it speaks of what was typed. */
const needAccess = ['user/register', 'otp/request', 'user/token/validate'];

const isSignedIn = (user: User): boolean =>
  Variables.primaryUser !== null && String(Variables.primaryUser.id) === String(user.id);

interface Question {
  /** The usage event that says how it ended. */
  event: string;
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

  /** The one-time PIN of the last successful activation, registration or update. */
  static otp: string | null = null;
  /** The user name of the last administrator sign-in, as typed. */
  static userId: string | null = null;
  static defaultOTP: string | null = null;

  readonly userStream = partOf(people, ([user = null]) => user);
  readonly usersStream = people;

  /** The address of a registration that no answer came to. */
  private doubtful: string | null = null;

  private constructor() {
    whenIdle(() => void UserManagementBloc.setDefaultOTP());
  }

  static get instance(): UserManagementBloc {
    UserManagementBloc.only ??= new UserManagementBloc();
    return UserManagementBloc.only;
  }

  // The people on the phone: `people` remembers them

  /** The signed-in person. */
  get user(): User | null {
    return Variables.primaryUser;
  }

  static get users(): readonly User[] {
    return people.latest;
  }

  /** Tells every page what is new about the signed-in member, and keeps it. Nobody needs to wait for the phone. */
  save(user: User, family = this.getFamily()): User {
    void peopleStore.saveAccount(user);
    people.setValue([user, ...family]);
    return user;
  }

  /** Keeps a person. Only accounts have an id of the back end: anybody else is family. */
  async saveUser(user: User): Promise<User> {
    if (user.id !== null) return this.save(user);
    const isKept = peopleStore.saveFamily(user);
    const [member, ...family] = UserManagementBloc.users;
    // Whoever is among them keeps their place.
    const changed = new Map([...family, user].map((person) => [person.uuid, person]));
    if (member) people.setValue([member, ...changed.values()]);
    await tellUnlessKept(isKept);
    return user;
  }

  /** The people whom the member has added on this phone. */
  getFamily(): readonly User[] {
    return UserManagementBloc.users.slice(1);
  }

  removeFromFamily(user: User): Promise<void> {
    people.setValue(UserManagementBloc.users.filter(({ uuid }) => uuid !== user.uuid));
    return tellUnlessKept(peopleStore.removeFamily(user));
  }

  /** The person's stored form with the changes over it; a change without a value leaves the old one. */
  mergeChanges(user: User, changes: KeyMap): KeyMap {
    return { ...user.toMap(), ...removeNullValues(changes) };
  }

  // Signing in and out

  /** With e-mail address and password. Rejects with a `CallFailure`, which is a `Refusal` where the back end says no. */
  async login(answers: Fields, signal?: AbortSignal): Promise<User> {
    const question = { event: 'user_management_login', signal };
    return this.find('user/login', await loginForm(answers), question, (user) => this.takeOver(user, { signal }));
  }

  /** With the administrator's credentials; otherwise as `login`. */
  async soapLogin(dependantCode: string, password: string, userName: string, signal?: AbortSignal): Promise<User> {
    const form = { username: escapeXml(userName), password: escapeXml(password), dependantCode };
    const user = await this.find('velt/user/auth', form, { event: 'soap_login', signal }, (found) =>
      this.takeOver(found, { dependantCode, signal }),
    );
    MedicalAidBloc.beneficiaryNumber = dependantCode;
    UserManagementBloc.userId = userName;
    return user;
  }

  /** Adopts the person whom the identity service knows under this account. */
  async b2cLogin(user: User, account: string, signal?: AbortSignal): Promise<User> {
    const signedIn = await this.takeOver(user, { owner: account, signal });
    // Not every token says it. Whoever has signed in again is known by it already.
    MedicalAidBloc.beneficiaryNumber = user.dependantCode ?? MedicalAidBloc.beneficiaryNumber;
    return signedIn;
  }

  /** The signed-in person as the back end confirms them; null when it refuses the token. Fails when it does neither. */
  async validateToken(): Promise<User | null> {
    const reply = await Api.call('user/token/validate', {}, { timeout: TOKEN_TIMEOUT });
    if (reply && 'response' in reply) return this.refresh(personIn(reply.response));
    // A server that is down says nothing of the token.
    if (!reply || reply.status >= 500) throw new Error('No answer on the token');
    void LogUtils.log('validate_token', 'refused');
    return null;
  }

  /** Leaves the open pages alone: whoever signs the member out closes them too. */
  async logout(): Promise<void> {
    // Afterwards there is nobody left to report for.
    void logData('/profile', '/logout');
    // Before the first wait, so that no late reply brings the member back.
    memberChanges();
    await peopleStore.removeAccounts();
    changeState('isLoggedOut');
  }

  /** Makes this the only account. Another person's data leaves the stores before anything of this one is kept. */
  private async takeOver(user: User, { owner = user.id, dependantCode, signal }: Arrival): Promise<User> {
    // A member who merely confirms a password loses nothing that is loaded. At the administrator a family may share one account.
    const { beneficiaryNumber } = MedicalAidBloc;
    const isConfirmation = isSignedIn(user) && (dependantCode ?? beneficiaryNumber) === beneficiaryNumber;
    if ((await peopleStore.wouldLose(owner)) && !(await agreesToEmpty())) throw new CallFailure('cancelled');
    // First of all: what still comes for the earlier member must not be kept in the emptied stores.
    if (!isConfirmation) memberChanges();
    await peopleStore.claimFor(owner);
    // A full phone keeps nothing, but lets her in.
    if (dependantCode !== undefined)
      await orNull('dependant_code', () => SecureData.saveData('dependantCode', dependantCode));
    await peopleStore.removeAccounts();
    const family = isConfirmation ? this.getFamily() : await peopleStore.family();
    // The phone was still busy when the try was cancelled.
    if (!isConfirmation && signal?.aborted) throw new CallFailure('cancelled');
    return this.save(this.renewed(user), family);
  }

  /** Takes what is new about the signed-in member. Somebody else's record would open their account to her. */
  private refresh(reply: User): User {
    if (!isSignedIn(reply)) throw new CallFailure('unreadable');
    return this.save(this.renewed(reply));
  }

  /** A reply knows less than the phone, such as no plan: what it leaves open stays as it was. */
  private renewed(reply: User): User {
    // In the form in which the phone keeps people.
    const told = User.fromMap(reply.toMap());
    if (!this.user || !isSignedIn(told)) return told;
    const known = Object.entries(told.toMap()).filter(([, value]) => value !== null && value !== '');
    // The same record, for those who follow it.
    return Object.assign(this.user, Object.fromEntries(known));
  }

  // Accounts

  /** The person whom the back end registered. Nobody is signed in before a one-time PIN confirms it. */
  async register(answers: KeyMap, registration: Registration = {}, signal?: AbortSignal): Promise<User> {
    const question = { event: 'user_management_register', signal };
    const asked = this.find('user/register', registrationForm(answers, registration), question);
    const user = await (registration.isUpdate
      ? asked
      : asked.catch((failure) => this.findNew(answers, failure, signal)));
    UserManagementBloc.otp = registration.otp ?? null;
    return user;
  }

  /** Where no answer came to a registration, also to an earlier one, the account may be there: it is sent another PIN. */
  private async findNew(answers: KeyMap, failure: unknown, signal?: AbortSignal): Promise<User> {
    const { idNumber, mobileNumber, emailAddress } = User.fromMap(answers);
    if (signal?.aborted || (isRefused(failure) && (!emailAddress || this.doubtful !== emailAddress))) throw failure;
    this.doubtful = emailAddress;
    const found = await orNull(null, () => this.recover({ idNumber, mobileNumber, emailAddress }, signal));
    if (!found) throw failure;
    return found;
  }

  /** Changes the signed-in person's account. */
  async updateUser(changes: KeyMap, otp: string): Promise<User> {
    if (!this.user) throw new CallFailure('signed out');
    const answers = { ...this.mergeChanges(this.user, changes), firstName: changes.firstName ?? null };
    const reply = await this.register(answers, { isUpdate: true, otp }).catch((error) => {
      // The same PIN would be refused again.
      if (isRefused(error)) UserManagementBloc.otp = null;
      throw error;
    });
    return this.refresh(reply);
  }

  /** Has the back end send a one-time PIN to the person with this id. */
  async requestOTP(id: unknown, signal?: AbortSignal): Promise<void> {
    if (id === null || id === undefined) return;
    await this.request('otp/request', { id: String(id) }, signal).catch((failure: CallFailure) => {
      // The PIN itself is the answer.
      if (failure.outcome !== 'unreadable') throw failure;
    });
  }

  /** Activates an account with its one-time PIN and signs the person in. */
  async otpAuth(user: User, otp: string, signal?: AbortSignal): Promise<User> {
    const form = { otp, id: String(user.id) };
    const signedIn = await this.find('user/activate', form, { event: 'otp_auth', signal }, (found) =>
      this.takeOver(found, { signal }),
    );
    UserManagementBloc.otp = otp;
    return signedIn;
  }

  /** The person whom forgotten details belong to. Nobody is signed in before a one-time PIN confirms it. */
  async recover(answers: Fields, signal?: AbortSignal): Promise<User> {
    const form = { ...answers, DeviceInfo: await deviceInfo() };
    return this.find('otp/reset', form, { event: 'user_management_recover', signal });
  }

  /** Changes the signed-in person's picture, or removes it. Where no answer comes, their record tells. */
  async updateUserProfilePicture(picture: Picture | null = null): Promise<Result> {
    const { user } = this;
    if (!user) throw new CallFailure('signed out');
    let url = '';
    const outcome = await sendAndVerify({
      asked: picture !== null,
      read: async () => {
        const record = await this.find('user/token/validate', {}, { event: 'read_picture' });
        url = record.profileUrl ?? '';
        return url;
      },
      // Each picture has an address of its own, which nobody knows before.
      isMade: (now, hasPicture, before) => (hasPicture ? now !== '' && now !== before : now === ''),
      send: () =>
        settle('update_user_profile_picture', async () => {
          url = await sendPicture(user, picture);
          return accepted;
        }),
    });
    if (outcome.success) this.save(Object.assign(user, { profileUrl: url || null }));
    const message = 'No answer has come. When you next sign in, you will see whether your picture has changed.';
    return outcome.isUnknown ? { ...outcome, message } : outcome;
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

  /** The person of whom the legacy back end tells, once the app has taken them in. */
  private async find(
    path: string,
    form: Fields,
    { event, signal }: Question,
    take = async (user: User) => user,
  ): Promise<User> {
    const ask = async () => understand(await this.request(path, form, signal), personIn);
    return take(await reported(event, ask()));
  }

  /** What the legacy back end answers. */
  private async request(path: string, form: Fields, signal?: AbortSignal): Promise<string> {
    const reply = signal?.aborted ? null : await Api.call(path, form);
    if (signal?.aborted) throw new CallFailure('cancelled');
    if (reply && 'response' in reply) return reply.response;
    if (!reply) throw new CallFailure('unreadable');
    if (reply.status === 401 && this.user && needAccess.includes(path))
      throw new CallFailure('signed out', { cause: 401 });
    throw reply.status >= 500 ? new CallFailure('refused', { cause: reply.status }) : new Refusal(reply.error);
  }
}

onMemberChange(() => {
  UserManagementBloc.otp = null;
  UserManagementBloc.userId = null;
});

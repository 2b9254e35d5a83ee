import { Constants } from '../../core/Constants';
import { localTime } from '../../core/dates';
import { CallFailure, httpPost } from '../../core/http/http';
import { nullOnError } from '../../core/log/nullOnError';
import type { FileDetails } from '../../core/models/FileDetails';
import type { User } from '../../core/models/User';
import { environment } from '../../core/platform/environment';
import { md5 } from '../../core/platform/md5';
import { isKeyMap, type KeyMap, needed, own, parseJson, record, text } from '../../core/records';
import { onMemberChange } from '../../core/session';
import { bytesToBase64 } from '../../core/utils';
import { configuration, Variables } from '../../core/Variables';
import { parseReply } from '../call';
import { ApiResponse, type Entry } from './quorvel/ApiResponse';
import { timeUuid } from './timeUuid';

const TIMEOUT = 60_000;
const SOURCE = 'PHONE';
const FILE_MARK = '[IM_FILEUPLOAD]';

interface Operation {
  category: string;
  version: string;
  type: string;
  info?: string;
  metaData?: KeyMap;
  /** Added under its own key of the request. */
  payload?: KeyMap;
}

const noSession = { sessionReference: null as string | null, isRegistered: false, startedAt: Number.NEGATIVE_INFINITY };
let session = { ...noSession };
const endSession = (): void => {
  session = { ...noSession };
};
onMemberChange(endSession);

/** The gateway uses another code for one scheme. */
function application(): string {
  const { scheme } = configuration();
  return scheme === 'HLV' ? 'QVE' : scheme || 'non';
}

/** The keys are in the order that the gateway documents. What a request doesn't use is an empty object. */
const envelope = ({ category, version, type, info, metaData = {}, payload }: Operation): KeyMap => ({
  ServiceRequest: {
    Application: application(),
    Category: category,
    DeviceID: Variables.deviceData?.id ?? null,
    EntryCount: '1',
    Requests: {
      Request: {
        Login: {},
        IM: {},
        FileDownload: {},
        FileUpload: {},
        SubscribeIndividual: {},
        ProfileIndividualUpdate: {},
        ...payload,
        DateTime: localTime(),
        Action: 'Execute',
        Info: info ?? null,
        MetaData: metaData,
        Type: type,
      },
    },
    SessionReference: session.sessionReference,
    Version: version,
  },
});

async function post(path: string, operation: Operation): Promise<string> {
  if (!environment.messagingUrl) throw new CallFailure('not found');
  const body = { contract: JSON.stringify(envelope(operation)) };
  // Don't send the member's token to the gateway.
  const reply = await httpPost(environment.messagingUrl + path, { authorization: '' }, { body, timeout: TIMEOUT });
  return reply.text;
}

/** The gateway's HTTP status means nothing. A reply is good when it can be read. */
const readReply = (body: string) => parseReply(body, (json) => ApiResponse.fromJson(json));

/**
 * Asks once more in a new session when the gateway refuses, because it may have forgotten the old one. In a session
 * that has just started a refusal has another reason.
 */
async function apiPost(path: string, operation: Operation): Promise<string> {
  const used = session;
  const reply = await post(path, operation);
  if (!/"success"\s*:\s*"false"/i.test(reply) || performance.now() - used.startedAt < Constants.minute) return reply;
  // Another request may have started a new one in the meantime.
  if (session === used) endSession();
  const start = async () => (await QuorvelAPI.login()) !== null && QuorvelAPI.subscribeUser();
  // Without a new session the refusal stands.
  return (await nullOnError('quorvel_login', start)) ? post(path, operation) : reply;
}

/** A single entry has no list around it. */
const about = (Name: string, Value: string | null): KeyMap => ({ Entries: { Entry: { Name, Value } } });

const describeDevice = ({ firebaseToken }: User): KeyMap => {
  const { deviceData, locationEstimate, timeZone } = Variables;
  const [language = null] = Intl.DateTimeFormat().resolvedOptions().locale.split('-');
  return {
    ID: deviceData?.id ?? null,
    Locale: locationEstimate && language,
    Manufacturer: deviceData?.manufacturer ?? null,
    Model: deviceData?.model ?? null,
    OS: deviceData?.os ?? null,
    Platform: '10.3.1',
    TimeZone: timeZone,
    Token: `FireBasePushToken[${firebaseToken}]`,
    Type: 'SmartPhone',
    Result: null,
  };
};

const describeMember = (user: User): KeyMap => ({
  Device: describeDevice(user),
  Email: user.emailAddress,
  LastName: user.lastName ?? user.username,
  MSISDN: user.mobileNumber,
  MetaData: {
    Entries: {
      Entry: [
        { Name: 'MemberNo', Value: user.memberNumber },
        // "00" even for a dependant.
        { Name: 'BeneficiaryNo', Value: '00' },
      ],
    },
  },
  Name: user.firstName ?? user.username,
});

/** A single department arrives without a list around it. */
function readDepartments(body: string): ApiResponse {
  const reply = parseJson(body);
  let holder = reply;
  for (const key of ['ServiceResponse', 'Responses', 'Response', 'InfoList', 'Info', 'Entries'])
    holder = isKeyMap(holder) ? own(holder, key) : null;
  const entries = needed(isKeyMap(holder) ? holder : null, 'Entries');
  entries.Entry = [needed(own(entries, 'Entry'), 'Entry')].flat();
  return ApiResponse.fromMap(reply);
}

const fileList = (file: KeyMap, hash: string | null): KeyMap => ({
  Files: {
    File: {
      Compressed: 'false',
      FileName: null,
      ID: null,
      Hash: hash,
      MIMEType: null,
      Parts: { Part: '1', Total: '1', Hash: hash },
      Size: null,
      Extension: null,
      Data: null,
      Result: null,
      ...file,
    },
  },
  MetaData: null,
  Reference: null,
  Source: null,
});

class QueuedFile extends record({ ID: text, FileName: text, MIMEType: text, Size: text }) {}

/** Reads the gateway's notice about a waiting file. */
function readQueuedFile(value: string): QueuedFile {
  const notice = parseJson(value.replaceAll(FILE_MARK, '').replaceAll('\n', ' '));
  return QueuedFile.fromMap(isKeyMap(notice) ? own(notice, 'IM_FILEUPLOAD') : null, 'IM_FILEUPLOAD');
}

/** The gateway for messages to the departments of the scheme. */
export const QuorvelAPI = {
  /** Identifies this phone's conversation in requests for files. */
  reference: timeUuid(),

  /** Starts a session if there is none. Returns its reference. */
  async login(): Promise<string | null> {
    if (session.sessionReference) return session.sessionReference;
    const { messagingUser: Username, messagingPassword: Password } = environment;
    const payload = { Login: { Password, Username } };
    const reply = readReply(await post('Security', { category: 'Security', version: '2', type: 'Login', payload }));
    const reference = parseReply('', () => needed(reply.response, 'Response')).Reference;
    Object.assign(session, { sessionReference: reference, startedAt: performance.now() });
    return reference;
  },

  /** Registers the member with the gateway, once. Returns whether she is registered. */
  async subscribeUser(): Promise<boolean> {
    if (session.isRegistered) return true;
    const { primaryUser } = Variables;
    if (!primaryUser) return false;
    const payload = { SubscribeIndividual: { Individual: describeMember(primaryUser) } };
    const operation = { category: 'Register', version: '3', type: 'SubscribeIndividual', payload };
    const isRegistered = readReply(await post('Register', operation)).isSuccessful();
    // The next try starts a new session.
    if (!isRegistered) endSession();
    session.isRegistered = isRegistered;
    return isRegistered;
  },

  async getDepartments(): Promise<ApiResponse> {
    const operation = { category: 'Query', version: '1', type: 'GetInfo', info: 'Departments' };
    return parseReply(await apiPost('Query', operation), readDepartments);
  },

  /** The messages for the member since the last call. */
  async getMessages(): Promise<ApiResponse> {
    const about = { info: 'MessagesQueued', metaData: { Entries: {} } };
    return readReply(await apiPost('Query', { category: 'Query', version: '1', type: 'GetInfo', ...about }));
  },

  /** Sends a text to the department with this code. */
  async createMessage(message: string, department: string | null): Promise<ApiResponse> {
    const IM = {
      Source: SOURCE,
      Message: message,
      MetaData: about('Department', department),
      // Read when the request is written: the second try has another session.
      get Reference() {
        return session.sessionReference;
      },
    };
    return readReply(await apiPost('Message', { category: 'Messaging', version: '1', type: 'IM', payload: { IM } }));
  },

  /** Sends a file in one piece to the department with this code. */
  async sendFile({ name, extension, mime, bytes }: FileDetails, department: string | null): Promise<ApiResponse> {
    const Data = bytesToBase64(bytes);
    const file = { FileName: name, MIMEType: mime ?? null, Size: String(bytes.length), Extension: extension, Data };
    const FileUpload = {
      FileList: fileList(file, await md5(Data)),
      MetaData: about('Department', department),
      Reference: timeUuid(),
      Source: SOURCE,
    };
    const operation = { category: 'File', version: '1', type: 'FileUpload', payload: { FileUpload } };
    return readReply(await apiPost('File', operation));
  },

  /** Downloads a file that waits for the member. When the entry names no file, the error isn't a `CallFailure`. */
  async downloadFile({ value }: Entry, chatId: string | null): Promise<ApiResponse> {
    const FileDownload = {
      FileList: fileList(readQueuedFile(value ?? '').toMap(), null),
      Action: null,
      Type: null,
      Reference: QuorvelAPI.reference,
      Source: SOURCE,
      MetaData: about('ChatID', chatId),
    };
    const operation = { category: 'File', version: '1', type: 'FileDownload', payload: { FileDownload } };
    return readReply(await apiPost('File', operation));
  },
};

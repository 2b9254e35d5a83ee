import { list, named, nested, record, required, text } from '../../../core/records';

/** A name and its value: a department's code and name, or a message that waits for the member. */
export class Entry extends record({ name: named('Name', text), value: named('Value', text) }) {}

class Entries extends record({ Entry: list(nested(Entry)) }) {}
class MetaData extends record({ Entries: required(nested(Entries)) }) {}

class Parts extends record({ Part: text, Total: text, Hash: text }) {}
class Outcome extends record({ Success: text }) {}
class FileClass extends record({
  Compressed: text,
  FileName: text,
  ID: text,
  Hash: text,
  MIMEType: text,
  Parts: nested(Parts),
  Size: text,
  Extension: text,
  /** In base64. */
  Data: text,
  Result: nested(Outcome),
}) {}
class Files extends record({ File: nested(FileClass) }) {}
class FileList extends record({ Files: nested(Files), MetaData: nested(MetaData), Reference: text, Source: text }) {}
class FileDownload extends record({
  FileList: nested(FileList),
  Action: text,
  Type: text,
  Reference: text,
  Source: text,
  MetaData: nested(MetaData),
}) {}
class FileUpload extends record({
  FileList: nested(FileList),
  MetaData: nested(MetaData),
  Reference: text,
  Source: text,
}) {}

class Im extends record({ Source: text, Message: text, MetaData: nested(MetaData), Reference: text }) {}

class Device extends record({
  ID: text,
  Locale: text,
  Manufacturer: text,
  Model: text,
  OS: text,
  Platform: text,
  TimeZone: text,
  Token: text,
  Type: text,
  Result: nested(Outcome),
}) {}
class Individual extends record({
  Device: nested(Device),
  Email: text,
  LastName: text,
  MSISDN: text,
  MetaData: nested(MetaData),
  Name: text,
}) {}
class SubscribeIndividual extends record({ Individual: nested(Individual) }) {}

class Result extends record({ Success: text, Message: text, Code: text }) {}
class Info extends record({ Entries: nested(Entries) }) {}
class InfoList extends record({ Info: nested(Info) }) {}
class QuorvelResponse extends record({
  DateTime: text,
  Reference: text,
  Type: text,
  Info: text,
  InfoList: nested(InfoList),
  FileDownload: nested(FileDownload),
  FileUpload: nested(FileUpload),
  Result: nested(Result),
  IM: nested(Im),
  SubscribeIndividual: nested(SubscribeIndividual),
}) {}
class Responses extends record({ Response: nested(QuorvelResponse) }) {}
class ServiceResponse extends record({
  Version: text,
  Category: text,
  Application: text,
  DeviceID: text,
  SessionReference: text,
  EntryCount: text,
  Responses: nested(Responses),
  Success: text,
}) {}

const SUCCESS = '"success":"true"';

/** A reply of the messaging gateway. All its values are texts. */
export class ApiResponse extends record({ ServiceResponse: required(nested(ServiceResponse)) }) {
  get response(): QuorvelResponse | null {
    return this.ServiceResponse.Responses?.Response ?? null;
  }

  /** Null when the reply has no list. */
  get entries(): Entry[] | null {
    return this.response?.InfoList?.Info?.Entries?.Entry ?? null;
  }

  /** The success flags of the gateway and of the request. */
  get flags(): (string | null)[] {
    return [this.ServiceResponse.Success, this.response?.Result?.Success ?? null];
  }

  /** The conversation that a message or file went to. If several are named, the last one counts. */
  get chatId(): string | null {
    const { IM, FileUpload } = this.response ?? {};
    const about = (IM ?? FileUpload)?.MetaData?.Entries.Entry ?? [];
    return about.findLast(({ name }) => name === 'ChatID')?.value ?? null;
  }

  /** A success has exactly two of these flags, anywhere in the reply. A third one means failure. */
  isSuccessful(): boolean {
    return this.toJson().toLowerCase().split(SUCCESS).length === 3;
  }
}

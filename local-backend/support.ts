import { readFileSync } from 'node:fs';
import { createPdf } from './pdf.ts';
import { below, type Call, file, json, open, type Reply, type Route } from './router.ts';
import { inWorld } from './world.ts';

/** The gateway of the scheme's departments, and the chat bot's HTTP routes. */
export const support: Route[] = [
  ...below('/messaging/mag/service.asmx', [
    open('POST', '/Security', () => reply({ Reference: 'S-1' })),
    open('POST', '/Register', () => reply({})),
    open('POST', '/Query', query),
    open('POST', '/Message', (call) => {
      const { Message, MetaData } = requestOf(call).IM;
      answer(call, MetaData.Entries.Entry.Value, Message);
      return reply({ IM: inChat });
    }),
    open('POST', '/File', files),
  ]),
  ...below('/chat', [
    open('POST', '/api/public/:bot/:subscription/conversation/:id/upload/base64', () => json('Received')),
    open('GET', '/sample.png', () => file('image/png', readFileSync('assets/images/avatar.png'))),
  ]),
];

const departments = { gen: 'General Enquiries', clm: 'Claims', aut: 'Authorisations', mem: 'Membership' };

interface Entry {
  Name: string;
  Value: string;
}

/** Messages that the app has not fetched yet. */
const queue = inWorld((): Entry[] => []);

const inChat = { MetaData: { Entries: { Entry: [{ Name: 'ChatID', Value: 'C-1' }] } } };

function reply(content: object): Reply {
  const Response = { Result: { Success: 'true' }, ...content };
  return json({ ServiceResponse: { Success: 'true', Responses: { Response } } });
}

const listed = (entries: Entry[]): Reply => reply({ InfoList: { Info: { Entries: { Entry: entries } } } });

/** The gateway expects JSON in a form field. */
function requestOf({ body }: Call) {
  return JSON.parse(new URLSearchParams(body).get('contract') ?? '').ServiceRequest.Requests.Request;
}

function query(call: Call): Reply {
  if (requestOf(call).Info === 'Departments')
    return listed(Object.entries(departments).map(([Name, Value]) => ({ Name, Value })));
  const waiting = queue(call.world).splice(0);
  return listed(waiting.length > 0 ? [{ Name: 'Chat_ID', Value: 'C-1' }, ...waiting] : []);
}

function files(call: Call): Reply {
  const { Type, FileUpload } = requestOf(call);
  if (Type === 'FileUpload') {
    const { FileName } = FileUpload.FileList.Files.File;
    write(call, `Thank you, we have received ${FileName}.`);
    return reply({ FileUpload: inChat });
  }
  const Data = createPdf({ width: 420, height: 594 }, [{ text: 'Your statement', x: 30, y: 530, size: 30 }]);
  const File = { Data: Data.toString('base64'), FileName: 'statement', MIMEType: 'application/pdf', Size: '1234' };
  return reply({ FileDownload: { FileList: { Files: { File } } } });
}

/** Replies to each message. One that mentions "statement" gets a PDF. */
function answer(call: Call, department: string, text: string): void {
  if (!/statement/i.test(text)) {
    const name = departments[department as keyof typeof departments];
    write(call, `Good day, this is Lindiwe of ${name}. Thank you, we look into it.`);
    return;
  }
  write(call, 'Good day, here is your statement.');
  const notice = { ID: 'F-1', FileName: 'statement', MIMEType: 'application/pdf', Size: '1234' };
  const mark = '[IM_FILEUPLOAD]';
  queue(call.world).push({ Name: mark, Value: mark + JSON.stringify({ IM_FILEUPLOAD: notice }) });
}

const write = ({ world }: Call, text: string): void => void queue(world).push({ Name: 'IM', Value: text });

const RESUMED = 'c-1-resumed';

/** The replies of the chat bot and the agent to one message. */
export function talk(message: string, origin: string): string[] {
  const { Action, Question, ConversationId } = JSON.parse(message);
  const said = (Action: string, Message: string) => JSON.stringify({ Action, Message });
  const registered = (id: string) => JSON.stringify({ Action: 'registered', ConversationId: id });
  // No second greeting after a reconnect.
  if (Action === 'Register' && ConversationId) return [registered(RESUMED)];
  if (Action === 'request-agent' && ConversationId === RESUMED) return [];
  if (Action === 'Register')
    return [registered('c-1'), said('answer', 'Hello, I am the assistant of your scheme. I call an agent for you.')];
  if (Action === 'request-agent') return [said('message', 'Good day, this is Sipho. An agent is with you now.')];
  if (Action !== 'Question') return [];
  if (/attachment/i.test(Question))
    return [said('answer', `Your attachment: <a href='${origin}/chat/sample.png'>open</a>`)];
  return [said('answer', 'Thank you, we look into it.')];
}

import type { Result } from '../../core/models/Result';
import { notifyMemberChange } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { pendingRequests } from './pendingRequests';
import { withDocuments } from './withDocuments';

const accepted: Result = { success: true, message: null, data: 'CR5' };
const heldBack = { success: false, isHeldBack: true, message: null };
const never = () => new Promise<never>(() => {});

afterEach(() => SecureData.clearData());

test.each([
  ['before the request is answered', never, never, '/family-documents?of='],
  ['while the documents are sent', async () => accepted, never, '/family-documents?of=CR5'],
  ['once all have arrived', async () => accepted, async () => [], null],
  ['after an earlier request has held it back', async () => heldBack, never, '/family-documents?of='],
  ['after a refusal', async () => ({ ...accepted, success: false }), never, null],
])('a member who signs out %s is told about missing documents, if there are any', async (_, send, upload, page) => {
  const request = { what: 'request', documents: ['letter'], send, upload };
  void withDocuments({ ...request, page: (answer) => `/family-documents?of=${answer?.data ?? ''}` });
  await new Promise((rest) => setTimeout(rest, 50));
  notifyMemberChange();
  const news = { words: 'The documents for your request have not been sent.', page };
  expect(await pendingRequests.untold()).toMatchObject(page ? [news] : []);
});

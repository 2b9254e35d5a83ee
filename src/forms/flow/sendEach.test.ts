import { memberChanges } from '../../core/session';
import { PickedFile } from '../wizard/PickedFile';
import { sendEach } from './sendEach';

test('only what is left goes out again, all of it with other words, and none once another member has come', async () => {
  const documents = ['account', 'receipt', 'letter'].map((name) => new PickedFile(name, new Uint8Array()));
  const went: string[] = [];
  const send = async ({ name }: PickedFile) => {
    went.push(name);
    if (went.length === 6) memberChanges();
    return { success: went.length !== 2, message: null };
  };
  expect(await sendEach(documents, { medicine: 'A' }, send)).toMatchObject({ success: false });
  expect(await sendEach(documents, { medicine: 'A' }, send)).toMatchObject({ success: true });
  await expect(sendEach(documents, { medicine: 'B' }, send)).rejects.toMatchObject({ outcome: 'cancelled' });
  expect(went).toEqual(['account', 'receipt', 'receipt', 'letter', 'account', 'receipt']);
});

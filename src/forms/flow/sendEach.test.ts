import { memberChanges } from '../../core/session';
import { PickedFile } from '../wizard/PickedFile';
import { sendEach } from './sendEach';

test('after a refusal only the rest goes out, and none of it once another member has come', async () => {
  const documents = ['account', 'receipt', 'letter'].map((name) => new PickedFile(name, new Uint8Array()));
  const went: string[] = [];
  const send = async ({ name }: PickedFile) => {
    went.push(name);
    if (went.length === 3) memberChanges();
    return { success: went.length !== 2, message: null };
  };
  expect(await sendEach(documents, send)).toMatchObject({ success: false });
  await expect(sendEach(documents, send)).rejects.toMatchObject({ outcome: 'cancelled' });
  expect(went).toEqual(['account', 'receipt', 'receipt']);
});

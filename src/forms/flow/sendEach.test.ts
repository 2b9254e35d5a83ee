import { PickedFile } from '../wizard/PickedFile';
import { sendEach } from './sendEach';

test('only what is left goes out again, all of it with other words', async () => {
  const documents = ['account', 'receipt', 'letter'].map((name) => new PickedFile(name, new Uint8Array()));
  const went: string[] = [];
  const send = async ({ name }: PickedFile) => {
    went.push(name);
    return { success: went.length !== 2, message: null };
  };
  expect(await sendEach(documents, { medicine: 'A' }, send)).toMatchObject({ success: false });
  expect(await sendEach(documents, { medicine: 'A' }, send)).toMatchObject({ success: true });
  expect(await sendEach(documents, { medicine: 'B' }, send)).toMatchObject({ success: true });
  expect(went).toEqual(['account', 'receipt', 'receipt', 'letter', 'account', 'receipt', 'letter']);
});

test('one of which nobody knows holds up no other, and is not called accepted', async () => {
  const documents = ['account', 'receipt'].map((name) => new PickedFile(name, new Uint8Array()));
  const unknown = { success: false, isUnknown: true, message: null };
  const send = jest.fn().mockResolvedValueOnce(unknown).mockResolvedValue({ success: true, message: null });
  expect(await sendEach(documents, {}, send)).toBe(unknown);
  expect(send).toHaveBeenCalledTimes(2);
  await expect(sendEach([], {}, send)).rejects.toThrow('No document');
});

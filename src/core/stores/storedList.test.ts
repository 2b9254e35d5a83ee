import { kv } from '../platform/kv';
import { record, text } from '../records';
import { SecureData } from './SecureData';
import { storedList } from './storedList';

class Medicine extends record({ id: text, name: text }) {}
const medicines = storedList('medicationSchedules', Medicine);
const names = async () => (await medicines.all()).items.map(({ name }) => name);

test('a change that a full phone refuses returns false and is undone', async () => {
  expect(await medicines.save(new Medicine({ id: '7', name: 'Syrup' }))).toBe(true);
  await medicines.save(new Medicine({ id: '1', name: 'Tablets' }));

  const full = jest.spyOn(kv, 'set').mockRejectedValue(new Error('full'));
  expect(await medicines.save(new Medicine({ id: '7', name: 'Drops' }))).toBe(false);
  expect(await medicines.save(new Medicine({ id: '9', name: 'Cream' }))).toBe(false);
  expect(await medicines.remove('1')).toBe(false);
  expect(await names()).toEqual(['Syrup', 'Tablets']);

  full.mockRestore();
  expect(await medicines.save(new Medicine({ id: '7', name: 'Drops' }))).toBe(true);
  expect(await medicines.remove('1')).toBe(true);
  expect(await names()).toEqual(['Drops']);
});

test('a list that cannot be read fails instead of looking empty, and keeps its items', async () => {
  await medicines.save(new Medicine({ id: '1', name: 'Tablets' }));
  const busy = jest.spyOn(kv, 'get').mockRejectedValue(new Error('busy'));
  await expect(medicines.all()).rejects.toThrow('busy');
  expect(await medicines.save(new Medicine({ id: '2', name: 'Cream' }))).toBe(false);
  busy.mockRestore();
  expect(await names()).toContain('Tablets');
});

test('an item that cannot be read hides no other, and stays stored', async () => {
  const broken = { id: '5', name: 5 };
  await SecureData.saveCollectionItem('medicationSchedules', broken, { key: '5' });
  await medicines.save(new Medicine({ id: '6', name: 'Drops' }));
  expect(await medicines.all()).toMatchObject({
    items: expect.arrayContaining([{ id: '6', name: 'Drops' }]),
    isComplete: false,
  });
  expect(await SecureData.getCollectionList('medicationSchedules')).toContainEqual(broken);
});

import { act, renderHook } from '@testing-library/react-native';
import { notifyMemberChange } from '../core/session';
import { useDraft } from './useDraft';

const begin = async () => (await renderHook(() => useDraft('claim of 01', { amount: '', practice: '' }))).result;

test('a draft is there again until it is sent or another member signs in', async () => {
  const first = await begin();
  await act(async () => {
    first.current.keep({ amount: '450' });
    first.current.keep({ practice: 'Botha' });
  });
  const again = await begin();
  expect(again.current).toMatchObject({
    draft: { amount: '450', practice: 'Botha' },
    draftNotice: expect.anything(),
  });
  again.current.forget();
  const next = await begin();
  expect(next.current).toMatchObject({ draft: { amount: '' }, draftNotice: false });

  await act(async () => next.current.keep({ amount: '450' }));
  notifyMemberChange();
  expect((await begin()).current.draft.amount).toBe('');
});

test('what she types anew while the first is being sent stays a draft once that is accepted', async () => {
  const [first, second] = [await begin(), await begin()];
  await act(async () => first.current.keep({ amount: '450' }));
  await act(async () => second.current.keep({ amount: '90' }));
  first.current.forget();
  expect((await begin()).current.draft.amount).toBe('90');
  second.current.forget();
  expect((await begin()).current.draft.amount).toBe('');
});

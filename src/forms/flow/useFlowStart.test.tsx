import { act, renderHook } from '@testing-library/react-native';
import { accepted, type Result } from '../../core/models/Result';
import { notifyMemberChange } from '../../core/session';
import { PickedFile } from '../wizard/PickedFile';
import { Flow } from './Flow';
import { useFlowStart } from './useFlowStart';

interface Answers {
  patient: string;
  condition: string;
  documents: PickedFile[];
}

const begin = async (patient: string) => {
  const flow = new Flow<Answers, never>('medicine', {});
  const { result, unmount } = await renderHook(() => useFlowStart(flow, { patient }, `medicine ${patient}`));
  return { flow, unmount, draftNotice: result };
};

test('a flow that was left goes on for the same patient, without its documents, until she starts again', async () => {
  const left = await begin('01');
  left.flow.addData('condition', 'Asthma');
  left.flow.addData('documents', [new PickedFile('letter.pdf', new Uint8Array())]);
  await left.unmount();
  expect(left.flow.given).toEqual({});
  expect((await begin('02')).flow.given).toEqual({ patient: '02' });

  const { flow, draftNotice, unmount } = await begin('01');
  expect(flow.given).toEqual({ patient: '01', condition: 'Asthma' });
  expect(draftNotice.current.isRestored).toBe(true);
  await act(async () => draftNotice.current.startAgain());
  expect(flow.given).toEqual({ patient: '01' });
  await unmount();
  expect((await begin('01')).draftNotice.current.isRestored).toBe(false);
});

test('the next member finds none of the answers, even on the same membership', async () => {
  const left = await begin('01');
  left.flow.addData('condition', 'Asthma');
  await left.unmount();
  notifyMemberChange();
  expect((await begin('01')).flow.given).toEqual({ patient: '01' });
});

test('an accepted request leaves no draft, even if she had left its pages', async () => {
  const answer = Promise.withResolvers<Result>();
  const flow = new Flow<Answers, never>('medicine', {}, { send: () => answer.promise });
  const { unmount } = await renderHook(() => useFlowStart(flow, { patient: '01' }, 'medicine 01'));
  flow.addData('condition', 'Asthma');
  const request = flow.submitData();
  await unmount();
  answer.resolve(accepted);
  await request.answer;
  expect((await begin('01')).draftNotice.current.isRestored).toBe(false);
});

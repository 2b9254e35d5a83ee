import { act, fireEvent, screen } from '@testing-library/react-native';
import { cloneElement } from 'react';
import { Text } from 'react-native';
import { accepted, type Result } from '../../core/models/Result';
import { User } from '../../core/models/User';
import { Nav, type OpenName } from '../../core/Nav';
import { notifyMemberChange, people } from '../../core/session';
import { FormTextBoxWidget } from '../blocks/FormTextBoxWidget';
import { saveDraft } from '../drafts';
import { showTextDialog } from '../pickers/showTextDialog';
import { names, open } from './__mocks__/pages';
import { type Flow, FlowStart, type StepProps } from './Flow';
import { RequestKind } from './RequestKind';
import { ResultPage } from './ResultPage';
import { StepPage } from './StepPage';
import { submit } from './submit';

// Nothing of an earlier test is told in the next one.
beforeEach(notifyMemberChange);

/** Counts the requests: each is another one. */
let count = 0;
const sent = (send: () => Promise<Result>) => {
  count += 1;
  const request = submit(new RequestKind('move', send, () => count), { count });
  return <ResultPage title="Move" request={request} accepted={() => ({ heading: 'Moved', description: '' })} />;
};

test.each([
  [
    'above the page that covers it',
    () => void Nav.push('/message', <Text>message</Text>),
    ['/', '/message', '/results'],
  ],
  ['above the page that the member has gone back to', () => Nav.closeDownTo('/'), ['/', '/results']],
])('the outcome appears %s, and closes the pages that asked', async (_, leave, left) => {
  await open();
  const request = Promise.withResolvers<Result>();
  const send = jest.fn(() => request.promise);
  await act(async () => void Nav.push('/question', <Text>question</Text>));
  await act(async () => void Nav.push('/results', sent(send)));
  await act(async () => leave());
  expect(screen.queryByText('Moved')).toBeNull();

  await act(async () => request.resolve(accepted));
  expect(await screen.findByText('Moved')).toBeTruthy();
  expect(names()).toEqual(left);
  expect(send).toHaveBeenCalledTimes(1);
});

test.each<[string, Result['status'], string[]]>([
  ['an unknown outcome closes the page with the send button', 'unknown', ['/', '/results']],
  ['a refusal leads back to the answers', 'refused', ['/', '/question', '/results']],
])('%s', async (_, status, left) => {
  await open();
  await act(async () => void Nav.push('/question', <Text>question</Text>));
  await act(
    async () =>
      void Nav.push(
        '/results',
        sent(async () => ({ status, message: null })),
      ),
  );
  expect(names()).toEqual(left);
});

test('a refusal that leads back by its second button does not return', async () => {
  await open();
  const otherWay = { label: 'Check the details', onPress: () => Nav.closeDownTo('/question' as OpenName) };
  const refused = () => ({ heading: 'Unknown number', description: '', otherWay });
  const page = sent(async () => ({ status: 'refused', message: null }));
  await act(async () => void Nav.push('/question', <Text>question</Text>));
  await act(async () => void Nav.push('/results', cloneElement(page, { refused })));
  await fireEvent.press(screen.getByRole('button', { name: 'Check the details' }));
  await act(() => new Promise((rest) => setTimeout(rest, 500)));
  expect(names()).toEqual(['/', '/question']);
});

test('an unknown outcome also says what was refused', async () => {
  await open();
  const notes = ['Not sent: "receipt". Too large'];
  await act(
    async () =>
      void Nav.push(
        '/results',
        sent(async () => ({ status: 'unknown', message: null, notes })),
      ),
  );
  expect(screen.getByText('Not sent: "receipt". Too large')).toBeTruthy();
});

test('the next member does not see the outcome', async () => {
  await open();
  const request = Promise.withResolvers<Result>();
  await act(async () => {
    people.setValue([new User({ id: 42 })]);
    void Nav.push(
      '/results',
      sent(() => request.promise),
    );
  });
  await act(async () => {
    Nav.closeDownTo('/');
    notifyMemberChange();
    request.resolve(accepted);
  });
  await act(() => new Promise((rest) => setTimeout(rest, 500)));
  expect(names()).toEqual(['/']);
});

test('the outcome waits until an open dialog is closed', async () => {
  await open();
  const request = Promise.withResolvers<Result>();
  await act(
    async () =>
      void Nav.push(
        '/results',
        sent(() => request.promise),
      ),
  );
  await act(async () => Nav.closeDownTo('/'));
  const typed = jest.fn();
  await act(async () => void showTextDialog({ label: 'Condition', hint: 'In a word' }).then(typed));
  await act(async () => request.resolve(accepted));
  await fireEvent.changeText(screen.getByPlaceholderText('In a word'), 'Asthma');
  await act(() => new Promise((rest) => setTimeout(rest, 500)));
  expect(screen.queryByText('Moved')).toBeNull();
  await fireEvent.press(screen.getByRole('button', { name: 'Enter' }));
  expect(typed).toHaveBeenCalledWith('Asthma');
  expect(await screen.findByText('Moved')).toBeTruthy();
});

interface Trip {
  reason: string;
}
const book = jest.fn<Promise<Result>, [Partial<Trip>]>();
const trip: Flow<Trip> = {
  title: 'Travel',
  request: new RequestKind<Partial<Trip>>('trip', book),
  steps: {
    reason: { page: ReasonPage },
    outcome: { accepted: () => ({ heading: 'Booked', description: '' }), resending: 'That would be a second trip.' },
  },
};

const why = { page: () => <StepPage heading="Do you travel?">{null}</StepPage> };

function ReasonPage({ text }: StepProps<Trip>) {
  return (
    <StepPage heading="Why?">
      <FormTextBoxWidget {...text('reason')} label="Reason" />
    </StepPage>
  );
}

describe('a request of which she does not know the outcome', () => {
  const type = (reason: string) => fireEvent.changeText(screen.getByLabelText('Reason'), reason);
  const send = () => fireEvent.press(screen.getByRole('button', { name: 'Next step' }));
  const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  const changed = 'What you have changed since then was not sent. That would be a second trip.';
  let answer: PromiseWithResolvers<Result>;

  beforeEach(async () => {
    jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
    answer = Promise.withResolvers();
    book.mockReset().mockReturnValueOnce(answer.promise).mockResolvedValue(accepted);
    await open();
  });
  afterEach(() => jest.useRealTimers());

  /** Sends a trip for leisure and goes back before the answer comes. */
  async function sendAndGoBack(flow = trip): Promise<void> {
    await act(async () => void Nav.push('/reason', <FlowStart flow={flow} />));
    await type('Leisure');
    await send();
    await act(async () => Nav.close(Nav.pagesAbove('/').slice(-1)));
  }

  test.each<[string, string[], string[], boolean]>([
    ['changed an answer just after the result has come', [], ['Business'], true],
    ['changed an answer and changed it back', ['Business', 'Leisure'], [], false],
  ])('its page says what was sent, after she has gone back and %s', async (_, before, after, isChanged) => {
    await sendAndGoBack();
    for (const reason of before) await type(reason);
    await act(async () => answer.resolve(accepted));
    for (const reason of after) await type(reason);
    await wait(3_000);
    expect(screen.getByText('Booked')).toBeTruthy();
    expect(screen.queryAllByText(changed)).toHaveLength(isChanged ? 1 : 0);
    expect(names()).toEqual(isChanged ? ['/', '/reason', '/outcome'] : ['/', '/outcome']);
  });

  test.each<[Result['status'], boolean]>([
    ['accepted', false],
    ['held back', true],
  ])(
    'is followed by one for another patient, which is %s: its page calls only what was held back unsent',
    async (...row) => {
      const [status, isUnsent] = row;
      book.mockResolvedValueOnce({ status, message: null });
      const request = new RequestKind<Partial<Trip>>('trip', book, ({ reason }) => reason);
      await sendAndGoBack({ ...trip, request });
      await type('Business');
      await send();
      await wait(1_000);
      await act(async () => answer.resolve(accepted));
      await wait(3_000);
      expect(book).toHaveBeenCalledTimes(2);
      expect(names()?.slice(-2)).toEqual(['/outcome', '/outcome']);
      expect(screen.queryAllByText(changed)).toHaveLength(isUnsent ? 1 : 0);
    },
  );

  test('leaves the next one on its page, from where it can be sent afterwards', async () => {
    const show = async (reason: string) => {
      const again = () => submit(new RequestKind('trip', book), { reason });
      const accepted = () => ({ heading: `Booked: ${reason}`, description: '' });
      const page = <ResultPage title="" request={again()} again={again} accepted={accepted} />;
      await act(async () => void Nav.push('/outcome', page));
    };
    await show('Leisure');
    await act(async () => Nav.closeDownTo('/'));
    await show('Business');
    await wait(3_000);
    await act(async () => answer.resolve(accepted));
    await wait(3_000);
    expect(screen.getByText('Booked: Leisure')).toBeTruthy();
    for (const name of ['Got it', /^Try again/i]) await fireEvent.press(screen.getByRole('button', { name }));
    expect(await screen.findByText('Booked: Business')).toBeTruthy();
  });

  test('keeps the next one from going out, until she has read that', async () => {
    await sendAndGoBack();
    await act(async () => answer.resolve(accepted));
    await type('Business');
    await send();
    expect(screen.getByText(/^Your last request has worked/)).toBeTruthy();
    await wait(1_000);
    await fireEvent.press(screen.getByRole('button', { name: 'Got it' }));
    expect(book).toHaveBeenCalledTimes(1);
    await send();
    expect(book).toHaveBeenLastCalledWith({ reason: 'Business' }, expect.anything());
    // She has read of the first one: its own page stays away.
    await wait(3_000);
    expect(screen.getByText('Booked')).toBeTruthy();
    expect(names()).toEqual(['/', '/outcome']);
  });

  test.each<[Result, string, string[]]>([
    [accepted, 'Booked', ['/', '/outcome']],
    [{ status: 'refused', message: 'No cover' }, 'No cover', ['/', '/reason', '/outcome']],
  ])('is told again if she closes its page just as the answer comes: %o', async (result, words, left) => {
    await act(async () => void Nav.push('/reason', <FlowStart flow={trip} />));
    await send();
    await act(async () => answer.resolve(result));
    await act(async () => Nav.close(Nav.pagesAbove('/').slice(-1)));
    expect(screen.queryByText(words)).toBeNull();
    await wait(3_000);
    expect(screen.getByText(words)).toBeTruthy();
    expect(names()).toEqual(left);
  });

  test('leaves the page open on which she has started again', async () => {
    saveDraft('trip', { reason: 'Leisure' });
    await act(async () => void Nav.push('/reason', <FlowStart flow={trip} draft="trip" />));
    await send();
    await act(async () => Nav.close(Nav.pagesAbove('/').slice(-1)));
    await fireEvent.press(screen.getByRole('button', { name: 'Start again' }));
    expect(screen.getByLabelText('Reason')).toHaveDisplayValue('');
    await type('Business');
    await act(async () => answer.resolve(accepted));
    await wait(3_000);
    expect(screen.getByText('Booked')).toBeTruthy();
    expect(screen.getByText(changed)).toBeTruthy();
    expect(names()).toEqual(['/', '/reason', '/outcome']);
  });

  test('closes all its pages, also those that she has opened again since', async () => {
    await act(async () => void Nav.push('/why', <FlowStart flow={{ ...trip, steps: { why, ...trip.steps } }} />));
    await send();
    await send();
    await act(async () => Nav.closeDownTo('/why' as OpenName));
    await send();
    expect(names()).toEqual(['/', '/why', '/reason']);
    await act(async () => answer.resolve(accepted));
    await wait(3_000);
    expect(screen.getByText('Booked')).toBeTruthy();
    expect(names()).toEqual(['/', '/outcome']);
  });

  test('closes no page of another opening below it', async () => {
    await act(async () => void Nav.push('/reason', <FlowStart flow={trip} />));
    await act(async () => void Nav.push('/list', <Text>list</Text>));
    await act(async () => void Nav.push('/reason', <FlowStart flow={trip} />));
    await send();
    await act(async () => answer.resolve(accepted));
    expect(screen.getByText('Booked')).toBeTruthy();
    expect(names()).toEqual(['/', '/reason', '/outcome']);
  });
});

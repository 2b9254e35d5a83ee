import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { QuestionnaireDetails, type StepDetail } from '../../clients/product/questionnaires/QuestionnaireDetails';
import { Config } from '../../core/config/Config';
import { today } from '../../core/days';
import { injected } from '../../core/injected';
import { LogUtils } from '../../core/log/LogUtils';
import { Nav } from '../../core/Nav';
import { notifyMemberChange } from '../../core/session';
import { Variables } from '../../core/Variables';
import { PickedFile } from '../../forms/blocks/PickedFile';
import { RequestKind } from '../../forms/flow/RequestKind';
import { submit } from '../../forms/flow/submit';
import { phoneNumbersIn } from './LongTextWidget';
import { QuestionnaireBloc } from './QuestionnaireBloc';
import { QuestionnaireResponse } from './QuestionnaireResponse';
import { QuestionnaireStep } from './QuestionnaireStep';

jest.mock('../../kit/documents/PDFPage', () => ({}));
jest.mock('../../core/platform/pickers', () => ({}));

const push = jest.spyOn(Nav, 'push').mockResolvedValue(null);
const close = jest.spyOn(Nav, 'close').mockImplementation();

beforeAll(() => {
  Variables.config = Config.fromMap(appConfig);
});
beforeEach(() => {
  jest.clearAllMocks();
  notifyMemberChange();
});
jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });

const TEXT = 'form-textbox-widget';
const data = QuestionnaireResponse.fromMap({ success: true, message: {} }).toJson();
const saved = new RequestKind('questionnaire', async () => ({ status: 'accepted', message: null, data }));

/** Renders a questionnaire with one question. It submits when `submitOn` holds 0. */
async function ask(wizardWidget: object, { submitOn = [0], fromPHROnboarding = false } = {}) {
  const stepDetails = [
    { stepId: 0, title: 'Your week', wizardWidget, nextStep: { nextButtonLabel: 'Go on', stepId: 7 } },
  ];
  const bloc = new QuestionnaireBloc('week', QuestionnaireDetails.fromMap({ stepDetails, submitOn, title: 'Week' }));
  jest.spyOn(bloc, 'submitData').mockImplementation(() => submit(saved, bloc.answered));
  await render(<QuestionnaireStep bloc={bloc} step={bloc.getNextStep()} fromPHROnboarding={fromPHROnboarding} />);
  return bloc;
}

const answerIn = (bloc: QuestionnaireBloc) => bloc.getData(bloc.getNextStep() as StepDetail);

const button = () => screen.getByRole('button', { name: 'Go on' });
const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Goal'), text);

test.each([
  [{}, true],
  [{ required: true, type: 'multiple-choice-widget', options: ['Rest'] }, false],
  [{ required: true, type: 'multiple-choice-widget' }, true],
  [{ required: true, type: 'form-dropdown-widget' }, true],
  [{ required: true, type: 'long-text-widget', text: 'Read this' }, true],
  [{ required: true, type: 'form-datepicker-widget' }, false],
  [{ required: true, type: TEXT }, false],
  [{ required: true, type: TEXT, initialValue: 'Walk' }, true],
])('the question %j enables the button at once: %s', async (asked, canBeLeft) => {
  await ask(asked);
  if (canBeLeft) expect(button()).toBeEnabled();
  else expect(button()).toBeDisabled();
});

test('shows the text of an unknown type of question, and logs the type', async () => {
  const log = jest.spyOn(LogUtils, 'log');
  const bloc = await ask({
    type: 'a kind of tomorrow',
    label: 'How loud is it?',
    responseKey: 'noise',
    required: true,
  });
  expect(screen.getByText('How loud is it?')).toBeOnTheScreen();
  expect(log).toHaveBeenCalledWith('unusable_question', 'a kind of tomorrow');
  await fireEvent.press(button());
  expect(bloc.submitData).toHaveBeenCalled();
});

test('the initial value counts as the answer, and an emptied field as none', async () => {
  const bloc = await ask({ type: TEXT, responseKey: 'goal', label: 'Goal', initialValue: 'Walk', required: true });
  await fireEvent.press(button());
  expect(answerIn(bloc)).toBe('Walk');

  await type('');
  await fireEvent.press(button());
  expect(answerIn(bloc)).toBeNull();
  expect(bloc.submitData).toHaveBeenCalledTimes(1);
  expect(screen.getByText('This field is required.')).toBeOnTheScreen();
  expect(button()).toBeDisabled();
});

test('shows no error after the first letter of an e-mail address', async () => {
  await ask({ type: TEXT, label: 'Goal', inputType: 'email', required: true });
  await type('n');
  expect(button()).toBeDisabled();
  expect(screen.queryByText('Invalid Email Address.')).toBeNull();
  await type('na');
  expect(screen.getByText('Invalid Email Address.')).toBeOnTheScreen();
  await type('naledi@example.co.za');
  expect(button()).toBeEnabled();
});

test('enables the button after a text was pasted', async () => {
  await ask({ type: TEXT, label: 'Goal', required: true });
  await type('Walk');
  expect(button()).toBeDisabled();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(button()).toBeEnabled();
});

test.each([
  [true, 'Rest', 'Work', ['Rest', 'Work']],
  [false, 'Rest', 'Work', 'Work'],
  [true, 'Rest', 'Rest', null],
])('several choices allowed: %s. %s, then %s', async (allowMulipleSelection, first, second, answer) => {
  const options = ['Rest', 'Work'];
  const bloc = await ask({ type: 'multiple-choice-widget', options, allowMulipleSelection, required: true });
  for (const name of [first, second]) await fireEvent.press(screen.getByRole('button', { name }));
  expect(answerIn(bloc)).toEqual(answer);
  // A required question can't be left without an answer, also after one was taken back.
  if (answer === null) expect(button()).toBeDisabled();
  else expect(button()).toBeEnabled();
});

test.each([
  ['multiple-choice-widget', 'Work', 'Work'],
  ['form-dropdown-widget', 'Work', 'Goal, Work'],
  ['form-datepicker-widget', '2024-03-05 00:00:00.000', 'Goal, Mar 05, 2024'],
  ['form-filepicker-widget', new PickedFile('blood.pdf', new Uint8Array()), 'Delete blood.pdf'],
])('a %s shows the earlier answer', async (type, answer, shown) => {
  const bloc = await ask({ type, label: 'Goal', options: ['Rest', 'Work'], required: true });
  const step = bloc.getNextStep() as StepDetail;
  bloc.addData(step, answer);
  await screen.unmount();
  await render(<QuestionnaireStep bloc={bloc} step={step} fromPHROnboarding={false} />);
  expect(screen.getByRole('button', { name: shown })).toBeOnTheScreen();
  expect(button()).toBeEnabled();
});

test('a date goes out as a midnight', async () => {
  const bloc = await ask({ type: 'form-datepicker-widget', label: 'Goal' });
  await fireEvent.press(screen.getByRole('button', { name: /^Goal/ }));
  await fireEvent.press(screen.getByRole('button', { name: 'OK' }));
  expect(answerIn(bloc)).toBe(`${today()} 00:00:00.000`);
});

test('shows an error when the next step is missing', async () => {
  await ask({}, { submitOn: [] });
  await fireEvent.press(button());
  await render(push.mock.lastCall?.[1] as ReactElement);
  expect(screen.getByText('Error loading questionnaire')).toBeOnTheScreen();
});

test.each([
  ['Walk', 0],
  ['Run', 1],
])('after "Walk" was sent and "%s" typed, says %d times that her change was not sent', async (goal, times) => {
  await ask({ type: TEXT, label: 'Goal', responseKey: 'goal', initialValue: 'Walk' });
  await fireEvent.press(button());
  await type(goal);
  await render(push.mock.lastCall?.[1] as ReactElement);
  await act(async () => {});
  expect(screen.queryAllByText('What you have changed since then was not sent.')).toHaveLength(times);
});

test('returns to the setup of the health record in place of a result', async () => {
  const finish = jest.fn();
  injected.finishHealthQuestionnaire = finish;
  await ask({}, { fromPHROnboarding: true });
  expect(screen.getByRole('heading', { name: 'Questionnaire' })).toBeOnTheScreen();
  await fireEvent.press(button());
  await render(push.mock.lastCall?.[1] as ReactElement);
  await act(async () => {});
  expect(finish).toHaveBeenCalled();
  expect(close).toHaveBeenCalled();
});

test.each([
  ['If you might hurt yourself, phone 112 now.', ['112']],
  ['Call 0800 567 567 or +27 10 000 0000, day and night', ['0800 567 567', '+27 10 000 0000']],
  ['Walk 112 steps, 10111 if you can; member 004127758', []],
])('finds the phone numbers in "%s"', (text, numbers) => {
  expect(phoneNumbersIn(text)).toEqual(numbers);
});

import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { Constants } from '../../core/Constants';
import { Config } from '../../core/config/Config';
import { dayOf } from '../../core/days';
import { User } from '../../core/models/User';
import { files } from '../../core/platform/files';
import { pickers } from '../../core/platform/pickers';
import { notifyMemberChange } from '../../core/session';
import { Variables } from '../../core/Variables';
import { noteTouch } from '../../kit/TapGuard';
import { BlocksForm, useBlocksForm } from './BlocksForm';
import { FormDatePickerWidget } from './FormDatePickerWidget';
import { FormDropdownWidget } from './FormDropdownWidget';
import { FormFilePickerWidget } from './FormFilePickerWidget';
import { FormTextBoxWidget } from './FormTextBoxWidget';
import { MultipleChoiceWidget } from './MultipleChoiceWidget';
import { PickedFile } from './PickedFile';
import { ToggleWidget } from './ToggleWidget';

jest.mock('../../core/platform/files', () => ({ files: { read: jest.fn() } }));
jest.mock('../../core/platform/pickers', () => ({ pickers: { documents: jest.fn() } }));

beforeAll(() => {
  Variables.config = Config.fromMap(appConfig);
});

const onChanged = jest.fn();
const onValidate = jest.fn();
beforeEach(() => jest.clearAllMocks());

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));

let form: ReturnType<typeof useBlocksForm>;
function Form({ children }: { children: ReactElement }) {
  form = useBlocksForm();
  return <BlocksForm form={form}>{children}</BlocksForm>;
}

const block = { name: 'answer', label: 'Answer', onChanged, onValidate };
const text = (props: object) => <FormTextBoxWidget {...block} {...props} />;
const choice = (props: object) => <FormDropdownWidget {...block} options={['A', 'B']} {...props} />;
const file = (props: object) => <FormFilePickerWidget {...block} {...props} />;
const letter = new PickedFile('letter.pdf', new Uint8Array());

test.each<[string, ReactElement, string | null]>([
  ['an empty text', text({}), null],
  ['an empty text that is required', text({ required: true, inputType: 'email' }), 'This field is required.'],
  ['blanks', text({ required: true, initialValue: '  ' }), 'This field is required.'],
  ['a text that stood there from the start', text({ required: true, initialValue: 'Asthma' }), null],
  ['half an address', text({ inputType: 'email', initialValue: 'naledi@' }), 'Invalid Email Address.'],
  ['no option', choice({ required: true, validationText: 'Choose one' }), 'Choose one'],
  ['an option', choice({ required: true, initialValue: 'B' }), null],
  ['no file', file({ required: true }), 'This document is required.'],
  ['a file', file({ required: true, initialFiles: [letter] }), null],
])('%s', async (_case, asked, mistake) => {
  await render(<Form>{asked}</Form>);
  await act(() => {
    expect(form.validate()).toBe(mistake === null);
  });
  expect(onValidate.mock.calls).toEqual([[{ answer: mistake === null }]]);
  expect(screen.queryAllByRole('alert')).toHaveLength(mistake ? 1 : 0);
  if (mistake) expect(screen.getByRole('alert')).toHaveTextContent(mistake);
});

test('a disabled file picker keeps its files', async () => {
  await render(file({ onChanged: undefined, initialFiles: [letter] }));
  expect(screen.getByText('letter.pdf')).toBeVisible();
  expect(screen.queryByRole('button', { name: 'Delete letter.pdf' })).toBeNull();
});

test('hidden fields are not validated, and keep their answers', async () => {
  await render(
    <Form>
      <ToggleWidget kind="box" onChanged={onChanged}>
        {text({ required: true })}
      </ToggleWidget>
    </Form>,
  );
  const isRight = () => act(() => form.validate());
  expect(await isRight()).toBe(true);
  await press('Yes');
  expect(await isRight()).toBe(false);
  await fireEvent.changeText(screen.getByLabelText('Answer'), 'Asthma');
  await press('No');
  expect(screen.queryByLabelText('Answer')).toBeNull();
  await press('Yes');
  await press('Yes');
  expect(screen.getByLabelText('Answer')).toHaveDisplayValue('Asthma');
  expect(onChanged.mock.calls).toEqual([[true], [{ answer: 'Asthma' }], [false], [true]]);
});

test.each([
  [{}, ['A', 'B', 'B'], [['A'], ['B'], []]],
  [{ staysChosen: true }, ['A', 'B', 'B'], [['A'], ['B']]],
  [{ allowMultiple: true }, ['B', 'A', 'B'], [['B'], ['B', 'A'], ['A']]],
])('reports the choices in the order of the taps, with %j', async (props, taps, reports) => {
  await render(<MultipleChoiceWidget {...block} options={['A', 'B']} {...props} />);
  for (const option of taps) await press(option);
  expect(onChanged.mock.calls).toEqual(reports.map((answer) => [{ answer }]));
});

test('reports the day on show when its dialog is dismissed', async () => {
  await render(<FormDatePickerWidget {...block} initialDate={dayOf(2024, 3, 5)} />);
  await press('Answer, Mar 05, 2024');
  await press('Cancel');
  expect(onChanged.mock.calls).toEqual([[{ answer: '2024-03-05' }]]);
});

const pick = async (...names: string[]) => {
  jest.mocked(pickers.documents).mockResolvedValue(names.map((name) => ({ name, uri: `file:///cache/${name}` })));
  await press(/Tap to select/);
};

test('of two files with the same name, the right one is deleted', async () => {
  const read = jest.mocked(files.read);
  read.mockImplementation(async () => new Uint8Array([...Buffer.from('%PDF'), read.mock.calls.length]));
  await render(file({ allowMultiple: true }));
  await pick('scan.pdf', 'scan.pdf');
  const [first, second] = onChanged.mock.calls[0][0].answer;
  expect(JSON.stringify(first)).toBe('{"path":"/cache/scan.pdf","name":"scan.pdf","base64":"JVBERgE="}');
  const [trash] = screen.getAllByRole('button', { name: 'Delete scan.pdf' });
  if (trash) await fireEvent.press(trash);
  expect(onChanged).toHaveBeenLastCalledWith({ answer: [second] });
  await press('Delete scan.pdf');
  expect(onChanged).toHaveBeenLastCalledWith({ answer: null });
});

test('where one document is asked for, a new one replaces the last', async () => {
  jest.mocked(files.read).mockResolvedValueOnce(new Uint8Array(Buffer.from('%PDF-1.4')));
  await render(file({ initialFiles: [letter] }));
  await pick('scan.pdf');
  expect(onChanged.mock.lastCall[0].answer.map(({ name }: PickedFile) => name)).toEqual(['scan.pdf']);
});

test('a file that is no PDF or cannot be read is named, and the others are added', async () => {
  jest
    .mocked(files.read)
    .mockResolvedValueOnce(Uint8Array.of(0xff, 0xd8, 0xff))
    .mockRejectedValueOnce(new Error('Gone'))
    .mockResolvedValueOnce(new Uint8Array(Buffer.from('%PDF-1.4')));
  await render(file({ allowMultiple: true }));
  await pick('photo.pdf', 'letter.pdf', 'scan.pdf');
  expect(onChanged.mock.lastCall[0].answer.map(({ name }: PickedFile) => name)).toEqual(['scan.pdf']);
  expect(screen.getByRole('alert')).toHaveTextContent(/read: letter\.pdf.*Not a PDF: photo\.pdf/s);
});

test("a file that one member has picked does not reach the next one's request", async () => {
  Variables.primaryUser = new User({ id: 42 });
  jest.mocked(files.read).mockImplementationOnce(async () => {
    notifyMemberChange();
    return new Uint8Array(Buffer.from('%PDF-1.4'));
  });
  await render(file({}));
  await pick('scan.pdf');
  expect(onChanged).not.toHaveBeenCalled();
});

test('a double tap on "Delete" leaves the next file', async () => {
  // On a busy machine the double tap would take too long. This clock begins at 0: move it on, past the typing of other tests.
  jest.useFakeTimers().advanceTimersByTime(Date.now() + Constants.minute);
  await render(file({ initialFiles: [letter, new PickedFile('scan.pdf', new Uint8Array())] }));
  for (const name of ['letter.pdf', 'scan.pdf']) {
    noteTouch();
    await press(`Delete ${name}`);
  }
  expect(screen.getByText('scan.pdf')).toBeVisible();
  jest.useRealTimers();
});

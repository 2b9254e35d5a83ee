import { fireEvent, render, screen } from '@testing-library/react-native';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import type { FormEntry } from '../../core/models/FormEntry';
import { Variables } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Page } from '../../kit/Page';
import { WizardPage } from './WizardPage';

beforeAll(() => {
  Variables.config = Config.fromMap(appConfig);
});

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const next = () => screen.queryByRole('button', { name: 'Next' });

const entry = (name: string, type: FormEntry['type']): FormEntry => ({
  name,
  label: name,
  hint: `Enter ${name}`,
  type,
});
const pages = [
  { title: 'Name', description: 'Who are you?', forms: [entry('name', 'name'), entry('mobile', 'phoneNumber')] },
  { title: 'Member', forms: [entry('member', 'alphaNumeric'), entry('scheme', 'alphaNumeric')] },
  { title: 'PIN', description: 'Enter the PIN', forms: [entry('otp', 'number')] },
];

test('going back and forth keeps the answers, but drops those of pages that are no longer on the path', async () => {
  const onNext = jest.fn();
  for (const way of [[-1], [1], [1], [2, 'Sent to ******0100']]) onNext.mockResolvedValueOnce(way);
  const done = jest.fn();
  await render(
    <Page appBar={<AppBarWidget title="Create account" />}>
      <WizardPage pages={pages} onNext={onNext} callback={done} />
    </Page>,
  );
  await type('name', 'Naledi');
  expect(next()).toBeNull();
  await type('mobile', '0825550100');
  await press('Next');
  // The owner refused, and the member can try again.
  await press('Next');

  await type('member', '004127758');
  await press('Back');
  expect(screen.getByText('Who are you?')).toBeVisible();
  expect(screen.getByLabelText('name')).toHaveDisplayValue('Naledi');
  await type('name', 'Themba');
  await press('Next');
  expect(screen.getByLabelText('member')).toHaveDisplayValue('004127758');
  await press('Back');
  await press('Next');

  expect(screen.getByText('Sent to ******0100')).toBeVisible();
  await type('otp', '1234');
  await press('Next');
  expect(done.mock.calls).toEqual([[{ name: 'Themba', mobile: '0825550100', otp: '1234' }]]);
});

test('invalid answers show an error, a date may stay empty, and two taps finish once', async () => {
  const done = jest.fn(() => new Promise(() => {}));
  const born = { title: 'Birth', forms: [entry('surname', 'surname'), entry('born', 'date')] };
  await render(<WizardPage pages={[born]} callback={done} />);
  await type('surname', 'Müller');
  await press('Next');
  expect(screen.getByRole('alert')).toHaveTextContent(/without accents/);
  await type('surname', 'Mueller');
  await press('Next');
  await press('Next');
  expect(done.mock.calls).toEqual([[{ surname: 'Mueller', born: '' }]]);
});

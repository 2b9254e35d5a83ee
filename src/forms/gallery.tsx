import type { ReactElement } from 'react';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { icons } from '../core/icons';
import type { FormEntry } from '../core/models/FormEntry';
import { getColor } from '../core/style';
import type { Example } from '../kit/gallery/Example';
import { Text } from '../kit/Text';
import { CustomForm, Field } from './CustomForm';
import { FormState } from './FormState';
import { SliderWidget } from './SliderWidget';
import { WizardPage } from './wizard/WizardPage';

const email: FormEntry = { name: 'email', label: 'Email address', hint: 'Enter your email address', type: 'email' };
const password: FormEntry = { name: 'password', label: 'Password', hint: 'Enter your password', type: 'password' };
const relationship: FormEntry = {
  name: 'relationship',
  label: 'Relationship',
  hint: 'Relationship with contact',
  type: 'text',
  options: ['Spouse', 'Mom', 'Dad', 'Brother', 'Sister', 'Friend', 'Somebody who looks after me during the week'],
};

interface Kind {
  name: string;
  entry: FormEntry;
  filled: string;
  /** Left out if only an empty answer is wrong. */
  wrong?: string;
  long?: string;
}

/** One entry for each control that a form has. */
const kinds: readonly Kind[] = [
  {
    name: 'Text',
    entry: email,
    filled: 'naledi@example.co.za',
    wrong: 'naledi@',
    long: `${'naledi.'.repeat(9)}dube@example.co.za`,
  },
  { name: 'Password', entry: password, filled: 'secret', long: 'secret'.repeat(12) },
  { name: 'Choice', entry: relationship, filled: 'Spouse', long: 'Somebody who looks after me during the week' },
  {
    name: 'Date',
    entry: { name: 'dob', label: 'Date of birth', hint: 'Choose a date', type: 'date' },
    filled: '1958-11-10',
  },
  {
    name: 'Nationality',
    entry: { name: 'nationality', label: 'Nationality', hint: 'Choose a country', type: 'nationality' },
    filled: 'Lesotho',
    long: 'United Kingdom of Great Britain and Northern Ireland',
  },
  {
    name: 'Text from elsewhere',
    entry: {
      name: 'facility',
      label: 'Hospital',
      hint: 'Choose a hospital',
      type: 'organisation',
      callback: async () => 'Mount View Hospital',
    },
    filled: 'Mount View Hospital',
    long: 'The Mount View Hospital for Women and Children, Maternity and Day Clinic',
  },
];

interface SampleProps {
  entry: FormEntry;
  text?: string;
  /** Shows the errors, as after a tap on the button. */
  isSent?: boolean;
}

function Sample({ entry, text = '', isSent }: SampleProps) {
  const [form] = useState(() => {
    const state = new FormState({ fields: [entry], initialValues: { [entry.name]: text }, callback: () => {} });
    if (isSent && entry.type === 'date') state.passOver(entry);
    if (isSent) state.save();
    return state;
  });
  return <Field form={form} entry={entry} />;
}

const statesOf = ({ name, entry, filled, wrong, long }: Kind): Example[] => [
  { name: `${name}, empty`, example: <Sample entry={entry} /> },
  { name: `${name}, filled`, example: <Sample entry={entry} text={filled} /> },
  { name: `${name}, missing`, example: <Sample entry={entry} isSent /> },
  ...(wrong ? [{ name: `${name}, wrong`, example: <Sample entry={entry} text={wrong} isSent /> }] : []),
  ...(long ? [{ name: `${name}, long`, example: <Sample entry={entry} text={long} /> }] : []),
];

const items = [
  { title: 'Naledi Dube', description: 'Naledi Dube', imageUrl: 'assets/images/avatar.png' },
  { title: 'Tax certificate', description: 'Your tax certificate is ready', icon: icons.document },
  { title: 'Medicine', description: 'Your medicine is on its way', icon: icons.pill },
  { title: 'Themba', description: 'A title alone gives its first letter' },
];

const entry = (name: string, label: string, type: FormEntry['type']): FormEntry => ({ name, label, hint: label, type });

/** Fields in every state, for the gallery page. */
export const examples = (): Example[] => [
  ...kinds.flatMap(statesOf),
  {
    name: 'CustomForm',
    example: <CustomForm fields={[email, password, relationship]} buttonText="Save" callback={() => {}} />,
  },
  {
    name: 'WizardPage: "Next" comes once a page is filled',
    example: (
      <WizardPage
        pages={[
          { title: 'Name', description: 'Basic information', forms: [entry('firstName', 'First name', 'name')] },
          {
            title: 'Mobile',
            description: <Text>Where can we reach you?</Text>,
            forms: [entry('mobile', 'Mobile number', 'phoneNumber')],
          },
        ]}
        onNext={async (page) => [page + 1]}
        callback={() => {}}
      />
    ),
  },
  {
    name: 'SliderWidget',
    isFlush: true,
    example: (
      <Band>
        <SliderWidget items={items} onTap={() => {}} showButton />
      </Band>
    ),
  },
];

function Band({ children }: { children: ReactElement }) {
  return <View style={[styles.band, { backgroundColor: getColor('SliderWidget', 'color1') }]}>{children}</View>;
}

const styles = StyleSheet.create({ band: { paddingVertical: 20 } });

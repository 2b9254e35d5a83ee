import type { ReactElement } from 'react';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FormEntry } from '../core/models/FormEntry';
import { getColor } from '../core/style';
import type { Example } from '../kit/gallery/controls';
import { ChoiceField } from './ChoiceField';
import { CustomForm } from './CustomForm';
import { FormState } from './FormState';
import { SliderWidget } from './SliderWidget';
import { TextField } from './TextField';

const email: FormEntry = { name: 'email', label: 'Email address', hint: 'Enter your email address', type: 'email' };
const password: FormEntry = { name: 'password', label: 'Password', hint: 'Enter your password', type: 'password' };
const relationship: FormEntry = {
  name: 'relationship',
  label: 'Relationship',
  hint: 'Relationship with contact',
  type: 'text',
  options: ['Spouse', 'Mom', 'Dad', 'Brother', 'Sister', 'Friend', 'Other'],
};

interface SampleProps {
  entry: FormEntry;
  text?: string;
  /** As after a try to send the form. */
  isSent?: boolean;
}

function Sample({ entry, text = '', isSent }: SampleProps) {
  const [form] = useState(() => {
    const state = new FormState({ fields: [entry], initialValues: { [entry.name]: text }, callback: () => {} });
    if (isSent) state.save();
    return state;
  });
  const Field = entry.options ? ChoiceField : TextField;
  return <Field form={form} entry={entry} />;
}

const items = [
  { title: 'Naledi Dube', description: 'Naledi Dube', imageUrl: 'assets/images/avatar.png' },
  { title: 'Tax certificate', description: 'Your tax certificate is ready', icon: 0xe80d },
  { title: 'Medicine', description: 'Your medicine is on its way', icon: 0xe808 },
  { title: 'Themba Dube', description: 'A title alone gives initials' },
];

/** Fields and pickers in every state, for the gallery page. */
export const formExamples = (): Example[] => [
  { name: 'Text, empty', example: <Sample entry={email} /> },
  { name: 'Text, filled', example: <Sample entry={email} text="naledi@example.co.za" /> },
  { name: 'Text, wrong', example: <Sample entry={email} text="naledi@" isSent /> },
  { name: 'Text, long', example: <Sample entry={email} text={`${'naledi.'.repeat(9)}dube@example.co.za`} /> },
  { name: 'Password', example: <Sample entry={password} text="secret" /> },
  { name: 'Password, missing', example: <Sample entry={password} isSent /> },
  { name: 'Choice, empty', example: <Sample entry={relationship} /> },
  { name: 'Choice, made', example: <Sample entry={relationship} text="Spouse" /> },
  { name: 'Choice, missing', example: <Sample entry={relationship} isSent /> },
  {
    name: 'CustomForm',
    example: <CustomForm fields={[email, password, relationship]} buttonText="Save" callback={() => {}} />,
  },
  {
    name: 'SliderWidget',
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

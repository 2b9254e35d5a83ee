import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { dayOf } from '../../core/days';
import { Nav } from '../../core/Nav';
import { configuration } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WideButtonPrimaryOutline } from '../../kit/buttons/WideButtonPrimaryOutline';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import type { Example } from '../../kit/gallery/Example';
import { Page } from '../../kit/Page';
import { BlocksForm, useBlocksForm } from './BlocksForm';
import { DeletableListWidget } from './DeletableListWidget';
import { FormDatePickerWidget } from './FormDatePickerWidget';
import { FormDropdownWidget } from './FormDropdownWidget';
import { FormFilePickerWidget } from './FormFilePickerWidget';
import { FormTextBoxWidget } from './FormTextBoxWidget';
import { ListWidget } from './ListWidget';
import { MultipleChoiceWidget } from './MultipleChoiceWidget';
import { PickedFile } from './PickedFile';
import { SimpleSectionLabelWidget } from './SimpleSectionLabelWidget';
import { StepTitleWidget } from './StepTitleWidget';
import { SwitchItemWidget } from './SwitchItemWidget';
import { ToggleWidget } from './ToggleWidget';
import { WebDislaimerWidget } from './WebDislaimerWidget';

const tap = () => {};
const long = 'Hypertension with chronic kidney disease, treated since March by Dr Botha at the Mount View practice';

/** Blocks that show their errors. The button goes to the first. */
function Checked({ children }: { children: ReactNode }) {
  const form = useBlocksForm();
  useEffect(() => void form.check(), [form]);
  return (
    <BlocksForm form={form}>
      <View style={{ gap: 20 }}>
        {children}
        <WideButtonPrimarySolid label="Check" onPress={form.validate} />
      </View>
    </BlocksForm>
  );
}

const pdf = (name: string) => new PickedFile(name, new Uint8Array());
const documents = [
  pdf('Referral letter.pdf'),
  pdf('Results of the blood test of the third of March 2027, second page.pdf'),
];

const box = { name: 'condition', label: 'Medical condition', hint: 'Enter condition' };
const bank = {
  name: 'bank',
  label: 'Bank',
  hint: 'Select your bank',
  options: ['Protea Bank', 'Karoo Savings', 'The Mutual Bank of the Eastern Cape and the Free State'],
};
const letter = { name: 'letter', label: 'Referral letter' };
const admission = {
  name: 'admission',
  options: ['Medical admission:', 'Surgical admission:', 'Specialised radiology:'],
  subLabels: [
    'Admission with no planned surgery',
    'Admission for a surgical procedure/operation to be performed',
    'MRI or CT scans',
  ],
};

const inputs = (): Example[] => [
  { name: 'FormTextBoxWidget', example: <FormTextBoxWidget {...box} onChanged={tap} /> },
  { name: '… filled', example: <FormTextBoxWidget {...box} initialValue="Asthma" onChanged={tap} /> },
  {
    name: '… refused before',
    example: <FormTextBoxWidget {...box} initialValue="J45" errorText="No such code" onChanged={tap} />,
  },
  { name: '… disabled', example: <FormTextBoxWidget {...box} initialValue="Asthma" /> },
  { name: '… long text, one line', example: <FormTextBoxWidget {...box} initialValue={long} onChanged={tap} /> },
  {
    name: '… several lines',
    example: (
      <FormTextBoxWidget
        {...box}
        label="Additional notes"
        initialValue={long}
        maxLines={8}
        height={150}
        onChanged={tap}
      />
    ),
  },
  {
    name: '… password',
    example: <FormTextBoxWidget name="pin" label="PIN" inputType="password" initialValue="2027" onChanged={tap} />,
  },
  { name: 'FormDropdownWidget', example: <FormDropdownWidget {...bank} onChanged={tap} /> },
  { name: '… chosen', example: <FormDropdownWidget {...bank} initialValue={bank.options[0]} onChanged={tap} /> },
  { name: '… long text', example: <FormDropdownWidget {...bank} initialValue={bank.options[2]} onChanged={tap} /> },
  { name: '… disabled', example: <FormDropdownWidget {...bank} /> },
  {
    name: 'FormDatePickerWidget',
    example: <FormDatePickerWidget name="date" label="Date of admission" onChanged={tap} />,
  },
  {
    name: '… disabled',
    example: <FormDatePickerWidget name="date" label="Date of admission" initialDate={dayOf(2027, 3, 5)} />,
  },
  { name: 'FormFilePickerWidget', example: <FormFilePickerWidget {...letter} onChanged={tap} /> },
  {
    name: '… several files, long names',
    example: (
      <FormFilePickerWidget
        {...letter}
        allowMultiple
        selectedLabel="Selected documents"
        initialFiles={documents}
        onChanged={tap}
      />
    ),
  },
  { name: '… disabled', example: <FormFilePickerWidget {...letter} /> },
  {
    name: 'BlocksForm: all blocks with mistakes',
    example: (
      <Checked>
        <FormTextBoxWidget {...box} required onChanged={tap} />
        <FormTextBoxWidget
          name="email"
          label="Email address"
          inputType="email"
          initialValue="naledi@"
          onChanged={tap}
        />
        <FormDropdownWidget {...bank} required onChanged={tap} />
        <FormFilePickerWidget {...letter} required onChanged={tap} />
      </Checked>
    ),
  },
];

const choices = (): Example[] => [
  { name: 'MultipleChoiceWidget', example: <MultipleChoiceWidget {...admission} onChanged={tap} /> },
  {
    name: '… chosen',
    example: <MultipleChoiceWidget {...admission} initialSelection={admission.options.slice(1, 2)} onChanged={tap} />,
  },
  {
    name: '… several, with headings and long text',
    example: (
      <MultipleChoiceWidget
        name="relationship"
        label="ADULT"
        options={['Spouse', 'Life partner/boyfriend/girlfriend', long, 'Child', 'Stepchild']}
        sectionLabels={{ 3: 'CHILD' }}
        initialSelection={['Spouse', long]}
        allowMultiple
        onChanged={tap}
      />
    ),
  },
  {
    name: '… disabled',
    example: <MultipleChoiceWidget name="answer" options={['Yes', 'No']} initialSelection={['Yes']} />,
  },
  {
    name: 'ToggleWidget: box',
    example: (
      <ToggleWidget kind="box" onChanged={tap}>
        <FormTextBoxWidget name="scheme" label="Name of the medical aid" onChanged={tap} />
      </ToggleWidget>
    ),
  },
  {
    name: 'ToggleWidget: switch',
    example: (
      <ToggleWidget kind="switch" switchTitle="Same as above" onChanged={tap}>
        <FormTextBoxWidget name="street" label="Postal address" inputType="streetAddress" onChanged={tap} />
      </ToggleWidget>
    ),
  },
  {
    name: 'SwitchItemWidget: off, on, disabled, long text',
    example: (
      <View>
        <SwitchItemWidget
          name="icd10"
          label="You will need the below information:"
          caption="Procedure and/or ICD-10 codes"
          onChanged={tap}
        />
        <SwitchItemWidget name="terms" caption="I agree to the terms and conditions" initialValue onChanged={tap} />
        <SwitchItemWidget name="provider" caption="Healthcare provider information" />
        <SwitchItemWidget name="long" caption={long} onChanged={tap} />
      </View>
    ),
  },
];

const displays = (): Example[] => [
  {
    name: 'StepTitleWidget',
    example: <StepTitleWidget step={3} totalSteps={10} title="Please select the type of authorisation required" />,
  },
  {
    name: '… without a ring, with a second line',
    example: <StepTitleWidget step={0} totalSteps={1} title="Smoking" subtitle="Tell us about you" />,
  },
  {
    name: 'ListWidget',
    example: <ListWidget label="You may need the below information:" items={['Supporting documents', long]} />,
  },
  {
    name: 'SimpleSectionLabelWidget',
    example: <SimpleSectionLabelWidget label="To submit your claim, please upload:" />,
  },
  {
    name: 'DeletableListWidget',
    example: <DeletableListWidget label="Reason for admission code" items={['J45']} onDelete={tap} />,
  },
];

const pages = (): Example[] => [
  {
    name: 'WebDislaimerWidget',
    example: <WideButtonPrimaryOutline label="A page of terms" onPress={() => void Nav.push('/terms', <Terms />)} />,
  },
];

const Terms = () => (
  <Page appBar={<AppBarWidget title="Terms" />} pinned={<WideButtonPrimarySolid label="Next step" />}>
    <StepTitleWidget step={1} totalSteps={3} title="Please read the terms and conditions" />
    <WebDislaimerWidget title="Terms and conditions" url={configuration().termsAndConditionsSummary} />
    <SwitchItemWidget name="terms" caption="I agree to the terms and conditions" onChanged={tap} />
  </Page>
);

/** Every input block in every state, for the gallery page. */
export const examples = (): Example[] => [...inputs(), ...choices(), ...displays(), ...pages()];

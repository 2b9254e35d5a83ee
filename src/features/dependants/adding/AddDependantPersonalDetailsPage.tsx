import { use, useId } from 'react';
import { StyleSheet, View } from 'react-native';
import { dependantMapping } from '../../../clients/administrator/dependants/codes';
import { today } from '../../../core/days';
import { BlockChecksContext } from '../../../forms/blocks/BlocksForm';
import { FormDatePickerWidget } from '../../../forms/blocks/FormDatePickerWidget';
import { FormDropdownWidget } from '../../../forms/blocks/FormDropdownWidget';
import { FormTextBoxWidget } from '../../../forms/blocks/FormTextBoxWidget';
import { FieldError } from '../../../forms/FieldError';
import type { StepProps } from '../../../forms/flow/Flow';
import { StepPage } from '../../../forms/flow/StepPage';
import { useIsLargeText } from '../../../kit/useIsLargeText';
import type { DependantAnswers } from './DependantAnswers';
import { birthDateOf } from './steps';

const { raceMap, genderMap, languageCodeMap } = dependantMapping;
const ID_LABEL = 'ID Number/Passport Number';

export function AddDependantPersonalDetailsPage({ answers, text, date }: StepProps<DependantAnswers>) {
  const errorId = useId();
  const isLarge = useIsLargeText();
  const birthDate = birthDateOf(answers);
  const isOverlooked = !birthDate && answers.dateOfBirth !== undefined;
  return (
    <StepPage title="Add a depandant" heading="Dependant's personal details">
      <FormTextBoxWidget required {...text('idNumber')} label={ID_LABEL} hint={ID_LABEL} />
      <View style={isLarge ? styles.stack : styles.row}>
        <View style={!isLarge && styles.title}>
          <FormDropdownWidget
            required
            {...text('title')}
            label="Title"
            hint="Title"
            options={['Mr', 'Mrs', 'Miss', 'Ms', 'Dr', 'Prof']}
          />
        </View>
        <View style={!isLarge && styles.name}>
          <FormTextBoxWidget required {...text('name')} label="First name(s)" hint="Enter names" />
        </View>
      </View>
      <FormTextBoxWidget required {...text('surname')} label="Surname" hint="Enter Surname" />
      <FormDropdownWidget required {...text('race')} label="Race" hint="Select race" options={Object.keys(raceMap)} />
      <FormDropdownWidget
        required
        {...text('gender')}
        label="Gender"
        hint="Select gender"
        options={Object.keys(genderMap)}
      />
      <FormDatePickerWidget
        required
        {...date('dateOfBirth')}
        initialDate={birthDate}
        label="Date of birth"
        emptyText="Select date of birth"
        last={today()}
      />
      {isOverlooked && <FieldError id={errorId} text="Please check the date of birth" />}
      <LanguageField {...text('language')} />
    </StepPage>
  );
}

/** The last field. An answer here shows the errors of all fields above it. */
function LanguageField(field: ReturnType<StepProps<DependantAnswers>['text']>) {
  const form = use(BlockChecksContext);
  return (
    <FormDropdownWidget
      required
      {...field}
      label="Language"
      hint="Select language"
      options={Object.keys(languageCodeMap)}
      onChanged={(report) => {
        field.onChanged(report);
        form?.root.check();
      }}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  stack: { gap: 20 },
  title: { flexGrow: 2, flexBasis: 120 },
  name: { flexGrow: 5, flexBasis: 150 },
});

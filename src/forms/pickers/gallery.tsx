import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { addDays, DateRange, dayOf, today } from '../../core/days';
import type { FormEntry } from '../../core/models/FormEntry';
import { Nav } from '../../core/Nav';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';
import type { Example } from '../../kit/gallery/Example';
import { Text } from '../../kit/Text';
import { CustomForm } from '../CustomForm';
import { ChipsWidget } from './ChipsWidget';
import { CountryPickerPage } from './CountryPickerPage';
import { DateRangePickerWidget } from './DateRangePickerWidget';
import { DateRangeWidget } from './DateRangeWidget';
import { DateSelector } from './DateSelector';
import { NumberPickerWidget } from './NumberPickerWidget';
import { OptionsWizardPage } from './OptionsWizardPage';
import { PickerPage } from './PickerPage';
import { SearchWidget } from './SearchWidget';
import { SelectorButtonsWidget } from './SelectorButtonsWidget';
import { showTextDialog } from './showTextDialog';
import { ValueSlider } from './ValueSlider';

const tap = () => {};
const long = 'Somebody who looks after me during the week and drives me to the clinic';
const tablets = (count: number): string => (count === 1 ? '1 tablet a day' : `${count} tablets a day`);

/** Opens a picker and shows its result. */
export function Ask({ label, ask }: { label: string; ask: () => Promise<unknown> }) {
  const [answer, setAnswer] = useState<unknown>();
  return (
    <View style={styles.ask}>
      <PrimaryOutlineButton label={label} onPress={() => void ask().then(setAnswer)} />
      {answer !== undefined && <Text>{JSON.stringify(answer)}</Text>}
    </View>
  );
}

const push = (page: ReactElement) => () => Nav.push('/picker', page);

const manyFields = Array.from(
  { length: 60 },
  (_, index): FormEntry => ({
    name: `field${index}`,
    label: `Field ${index + 1}`,
    hint: 'Type here',
    type: index % 2 ? 'name' : 'phoneNumber',
  }),
);

function Period() {
  const [period, setPeriod] = useState(() => DateRange.order(dayOf(2026, 1, 1), today()));
  return <DateRangeWidget period={period} callback={setPeriod} />;
}

const dates = (): Example[] => [
  {
    name: 'DateRangeWidget',
    example: <Period />,
  },
  { name: 'DateSelector in a page', example: <DateSelector type="yearAndMonthOnly" yearCount={5} callback={tap} /> },
  {
    name: 'Pages that ask for dates',
    example: (
      <>
        <Ask label="Date of birth" ask={push(<DateSelector type="all" title="Date of birth" yearCount={100} />)} />
        <Ask label="Period" ask={() => DateRangePickerWidget.getRange([0, 5], [0, 5])} />
      </>
    ),
  },
];

const numbers = (): Example[] => [
  {
    name: 'NumberPickerWidget',
    onDark: true,
    example: (
      <NumberPickerWidget
        label="Tablets"
        initialValue={2}
        max={12}
        labelBuilder={tablets}
        callback={tap}
        onDone={tap}
      />
    ),
  },
  {
    name: '… upright',
    onDark: true,
    example: <NumberPickerWidget label="Hours" horizontal={false} initialValue={8} min={1} max={24} />,
  },
  { name: '… with a unit', onDark: true, example: <NumberPickerWidget label="Weight" unit="kg" initialValue={70} /> },
  {
    name: 'ValueSlider',
    example: <ValueSlider label="Height" value={170} max={250} text="170 cm" onChange={tap} />,
  },
  {
    name: '… on a dark colour',
    onDark: true,
    example: <ValueSlider onDark label="Height" value={170} max={250} text="170 cm" onChange={tap} />,
  },
];

const choices = (): Example[] => [
  {
    name: 'ChipsWidget',
    example: (
      <ChipsWidget items={['Declined', 'Pending', 'Approved', long].map((title) => ({ title }))} onChanged={tap} />
    ),
  },
  {
    name: 'SelectorButtonsWidget, one choice',
    example: (
      <SelectorButtonsWidget
        singleSelect
        showChecks
        initialSelected={1}
        labels={['Once a day', 'Twice a day', long]}
        callback={tap}
      />
    ),
  },
  {
    name: '… several choices',
    example: (
      <SelectorButtonsWidget
        multiSelect
        toggle
        showChecks
        initialSelections={new Set([0])}
        labels={['Morning', 'Evening']}
        callback={tap}
      />
    ),
  },
  {
    name: '… with an action',
    example: <SelectorButtonsWidget labels={['08:00', '20:00']} actionText="EDIT" hideActionIndex={0} callback={tap} />,
  },
];

const searches = (): Example[] => [
  { name: 'SearchWidget', example: <SearchWidget hint="Search this list" /> },
  {
    name: '… with all its parts, filled',
    example: (
      <SearchWidget
        text="Dr Botha at the Mount View practice for women and children"
        header={<DateRangeWidget period={DateRange.order(addDays(today(), -90), today())} callback={tap} />}
        chips={<ChipsWidget items={[{ title: 'Pending' }, { title: 'Approved' }]} onChanged={tap} />}
      />
    ),
  },
  {
    name: 'OptionsWizardPage',
    example: (
      <Ask
        label="A page of options"
        ask={push(
          <OptionsWizardPage
            title="Select beneficiary"
            description="Book a doctor"
            question="Who is the booking for?"
            options={['Naledi Mokwena', 'Themba Mokwena', 'Amo Mokwena']}
            buttonText="Next"
            onButton={tap}
            onSelect={tap}
            singleSelect
            showChecks
          />,
        )}
      />
    ),
  },
  { name: 'CountryPickerPage', example: <Ask label="Nationality" ask={CountryPickerPage.getCountry} /> },
];

const texts = (): Example[] => [
  {
    name: 'showTextDialog',
    example: (
      <Ask
        label="Practice"
        ask={() =>
          showTextDialog({
            label: 'Enter practice number',
            hint: 'Practice number',
            inputType: 'number',
            customErrorMessage: 'We know no practice with this number',
          })
        }
      />
    ),
  },
  {
    name: 'CustomForm with 60 fields',
    example: (
      <Ask
        label="60 fields"
        ask={push(
          <PickerPage title="60 fields">
            <CustomForm fields={manyFields} buttonText="Save" />
          </PickerPage>,
        )}
      />
    ),
  },
];

/** Pickers in every state, for the gallery page. */
export const examples = (): Example[] => [...dates(), ...numbers(), ...choices(), ...searches(), ...texts()];

const styles = StyleSheet.create({ ask: { alignItems: 'flex-start', gap: 5 } });

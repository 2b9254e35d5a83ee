import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TownInfo } from '../../../clients/administrator/membership/VeltLocation';
import { boldText, mediumText } from '../../../core/style';
import { BlocksForm, useBlocksForm } from '../../../forms/blocks/BlocksForm';
import { FormTextBoxWidget } from '../../../forms/blocks/FormTextBoxWidget';
import { SimpleSectionLabelWidget } from '../../../forms/blocks/SimpleSectionLabelWidget';
import { ToggleWidget } from '../../../forms/blocks/ToggleWidget';
import type { StepProps } from '../../../forms/flow/Flow';
import { StepPage } from '../../../forms/flow/StepPage';
import { PrimaryOutlineButton } from '../../../kit/buttons/PrimaryOutlineButton';
import { Text } from '../../../kit/Text';
import { selectTown } from '../../member/views';
import type { DependantAnswers } from './DependantAnswers';

export function AddDependantContactDetailsPage({ answers, keep, text }: StepProps<DependantAnswers>) {
  const isPostalSame = answers.isPostalSame ?? false;
  return (
    <StepPage heading="What are their contact details?">
      <FormTextBoxWidget {...text('workEmail')} label="Work email address" hint="Work email" inputType="email" />
      <FormTextBoxWidget
        required
        {...text('emailAddress')}
        label="Personal email address"
        hint="Personal email"
        inputType="email"
      />
      <FormTextBoxWidget
        {...text('workTelephoneNumber')}
        label="Work phone number"
        hint="Work phone number"
        inputType="phone"
      />
      <FormTextBoxWidget
        required
        {...text('mobileNumber')}
        label="Personal phone number"
        hint="Personal phone number"
        inputType="phone"
      />
      <TownSearch
        label="Physical address"
        town={answers.physicalTown}
        onFound={(town) => town && keep({ physicalTown: town })}
      />
      <FormTextBoxWidget
        required
        {...text('physicalAddressLine2')}
        label="Street address"
        hint="Street address, e.g. 123 Main Street"
      />
      <Text style={[mediumText, boldText]}>Postal address</Text>
      <ToggleWidget
        kind="switch"
        switchTitle="Same as above"
        initialValue={isPostalSame}
        onChanged={(isSame) => keep({ isPostalSame: isSame, postalTown: null, postalAddressLine2: '' })}
      >
        {/* The key clears the fields when the switch changes. */}
        <View key={String(isPostalSame)} style={styles.postal}>
          <TownSearch town={answers.postalTown} onFound={(town) => keep({ postalTown: town })} />
          <FormTextBoxWidget
            required
            {...text('postalAddressLine2')}
            label="Address line"
            hint="Address line, e.g. 123 Main Street"
          />
        </View>
      </ToggleWidget>
    </StepPage>
  );
}

interface TownProps {
  label?: string;
  town: TownInfo | null | undefined;
  /** Receives null when the member has chosen none. */
  onFound: (town: TownInfo | null) => void;
}

/** Searches for a suburb, which the member then chooses from a list. */
function TownSearch({ label, town, onFound }: TownProps) {
  const [searchText, setSearchText] = useState(town?.suburb ?? '');
  const [choices, setChoices] = useState(0);
  // For the Enter key, which searches like the button.
  const form = useBlocksForm();
  const search = async () => {
    if (!form.validate() || !searchText) return;
    const found = await selectTown(searchText);
    onFound(found);
    if (!found) return;
    setSearchText(found.suburb ?? '');
    setChoices(choices + 1);
  };
  return (
    <View>
      <View style={styles.search}>
        <View style={styles.box}>
          <BlocksForm form={form} onEnd={() => void search()}>
            {/* The key puts the chosen suburb in place of what she typed. */}
            <FormTextBoxWidget
              key={choices}
              initialValue={searchText}
              required={!town}
              name="town"
              label={label}
              hint="Search town"
              onChanged={({ town: typed = '' }) => setSearchText(typed.trim())}
            />
          </BlocksForm>
        </View>
        <PrimaryOutlineButton label="Search" onPress={() => void search()} />
      </View>
      {town && <SimpleSectionLabelWidget label={`${town.suburb}, ${town.postalCode}`} />}
      {searchText && searchText !== town?.suburb && (
        <SimpleSectionLabelWidget label='Tap "Search" to choose the town' />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  postal: { gap: 20 },
  search: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: 10 },
  box: { flexGrow: 1, flexBasis: 200 },
});

import { useState } from 'react';
import { Keyboard } from 'react-native';
import { getTreatingFacility } from '../../../clients/administrator/lookups';
import type { TreatingFacility } from '../../../clients/administrator/lookups/TreatingProvider';
import { icons } from '../../../core/icons';
import { MultipleChoiceWidget } from '../../../forms/blocks/MultipleChoiceWidget';
import type { StepProps } from '../../../forms/flow/Flow';
import { StepPage } from '../../../forms/flow/StepPage';
import { SearchWidget } from '../../../forms/pickers/SearchWidget';
import { PrimaryOutlineButton } from '../../../kit/buttons/PrimaryOutlineButton';
import { LabelledValue } from '../../../kit/LabelledValue';
import { useLoaded } from '../../../kit/Load';
import { NoResultsTextWidget } from '../NoResultsTextWidget';
import { SearchState } from '../SearchState';
import { admissionDay, type StayAnswers } from './stayRequest';

/** Adds the practice number when two facilities have the same name. */
const namesOf = (facilities: readonly TreatingFacility[]): string[] =>
  facilities.map(({ name, practiceNumber }) =>
    facilities.filter((other) => other.name === name).length > 1 ? `${name} (${practiceNumber})` : (name ?? ''),
  );

export function RequestAuthorisationsFacilityPage({ answers, keep }: StepProps<StayAnswers>) {
  const [name, setName] = useState('');
  const [asked, setAsked] = useState('');
  const getFacilities = async () => (asked ? getTreatingFacility(admissionDay(answers), asked) : []);
  const [facilities, tryAgain] = useLoaded(getFacilities, asked, 'once');
  const chosen = answers.treatingFacility;
  const search = () => {
    if (!name) return;
    Keyboard.dismiss();
    setAsked(name);
    // Asks also for the same name again.
    tryAgain();
  };
  return (
    <StepPage
      heading="Please select the facility for the admission/scan"
      canGoOn={Boolean(chosen)}
      showHelpButton={false}
    >
      <SearchWidget hint="Type a name" callback={([typed]) => setName(typed)} onSearch={search} />
      <PrimaryOutlineButton label="Search" onPress={search} />
      {typeof facilities === 'string' ? (
        <SearchState state={facilities} onRetry={tryAgain} onCancel={() => setAsked('')} />
      ) : (
        <Found
          facilities={facilities}
          chosen={chosen}
          searchText={asked}
          onChosen={(treatingFacility) => keep({ treatingFacility })}
        />
      )}
      {/* Below the list: above it, it would push the list down, and a double tap would hit another row. */}
      {chosen && <LabelledValue label="Selected facility:" value={`${chosen.practiceNumber} - ${chosen.name}`} />}
    </StepPage>
  );
}

interface FoundProps {
  facilities: readonly TreatingFacility[];
  chosen: TreatingFacility | null | undefined;
  /** Empty before the first search. */
  searchText: string;
  onChosen: (facility: TreatingFacility) => void;
}

function Found({ facilities, chosen, searchText, onChosen }: FoundProps) {
  if (facilities.length === 0) {
    return searchText && <NoResultsTextWidget icon={icons.nothingFound} searchText={searchText} />;
  }
  const names = namesOf(facilities);
  const place = facilities.findIndex(({ practiceNumber }) => practiceNumber === chosen?.practiceNumber);
  return (
    <MultipleChoiceWidget
      staysChosen
      name="facilityName"
      options={names}
      initialSelection={names.slice(place, place + 1)}
      onChanged={({ facilityName: [picked = ''] = [] }) => {
        const facility = facilities[names.indexOf(picked)];
        if (facility) onChosen(facility);
      }}
    />
  );
}

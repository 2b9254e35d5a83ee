import { getTreatingFacility } from '../../../clients/administrator/lookups';
import type { TreatingFacility } from '../../../clients/administrator/lookups/TreatingProvider';
import { icons } from '../../../core/icons';
import { MultipleChoiceWidget } from '../../../forms/blocks/MultipleChoiceWidget';
import { byLabel } from '../../../forms/byLabel';
import type { StepProps } from '../../../forms/flow/Flow';
import { StepPage } from '../../../forms/flow/StepPage';
import { SearchWidget } from '../../../forms/pickers/SearchWidget';
import { PrimaryOutlineButton } from '../../../kit/buttons/PrimaryOutlineButton';
import { LabelledValue } from '../../../kit/LabelledValue';
import { NoResultsTextWidget } from '../NoResultsTextWidget';
import { SearchState } from '../SearchState';
import { useSearch } from '../useSearch';
import { admissionDay, type StayAnswers } from './stayRequest';

export function RequestAuthorisationsFacilityPage({ answers, keep }: StepProps<StayAnswers>) {
  const { setWords, asked, found, search, ways } = useSearch((name) =>
    getTreatingFacility(admissionDay(answers), name),
  );
  const chosen = answers.treatingFacility;
  return (
    <StepPage
      heading="Please select the facility for the admission/scan"
      canGoOn={Boolean(chosen)}
      showHelpButton={false}
    >
      <SearchWidget hint="Type a name" callback={([typed]) => setWords(typed)} onSearch={search} />
      <PrimaryOutlineButton label="Search" onPress={search} />
      {typeof found === 'string' ? (
        <SearchState state={found} {...ways} />
      ) : (
        <Found
          facilities={found}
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
  const labels = byLabel(
    facilities,
    ({ name }) => name ?? '',
    ({ practiceNumber }) => practiceNumber,
  );
  const isChosen = ({ practiceNumber }: TreatingFacility) => practiceNumber === chosen?.practiceNumber;
  return (
    <MultipleChoiceWidget
      staysChosen
      name="facilityName"
      options={[...labels.keys()]}
      initialSelection={[...labels].flatMap(([label, facility]) => (isChosen(facility) ? label : []))}
      onChanged={({ facilityName: [picked = ''] = [] }) => {
        const facility = labels.get(picked);
        if (facility) onChosen(facility);
      }}
    />
  );
}

import { useState } from 'react';
import { Keyboard } from 'react-native';
import { getTreatingFacility } from '../../../clients/administrator/lookups';
import type { TreatingFacility } from '../../../clients/administrator/lookups/TreatingProvider';
import { useAnswers } from '../../../forms/flow/useAnswers';
import { SearchWidget } from '../../../forms/pickers/SearchWidget';
import { MultipleChoiceWidget } from '../../../forms/wizard/MultipleChoiceWidget';
import { NoResultsTextWidget } from '../../../forms/wizard/NoResultsTextWidget';
import { PrimarySolidButton } from '../../../kit/buttons/PrimarySolidButton';
import { Load } from '../../../kit/Load';
import { LaterStepPage } from './HospitalStepPage';
import { admissionDay, type PageProps } from './RequestAuthorisationsBloc';

const NOTHING_FOUND = 59481;

/** Two places may bear one name: then the practice number tells them apart. */
const namesOf = (facilities: readonly TreatingFacility[]): string[] =>
  facilities.map(({ name, practiceNumber }) =>
    facilities.filter((other) => other.name === name).length > 1 ? `${name} (${practiceNumber})` : (name ?? ''),
  );

export function RequestAuthorisationsFacilityPage({ bloc }: PageProps) {
  const keep = useAnswers(bloc);
  const [name, setName] = useState('');
  const [asked, setAsked] = useState({ name: '', times: 0 });
  const chosen = bloc.getData('treatingFacility');
  const search = () => {
    if (!name) return;
    Keyboard.dismiss();
    setAsked({ name, times: asked.times + 1 });
  };
  const getFacilities = async () =>
    asked.name ? getTreatingFacility(admissionDay(bloc), asked.name) : chosen ? [chosen] : [];
  return (
    <LaterStepPage
      bloc={bloc}
      step={8}
      heading="Please select the facility for the admission/scan"
      canGoOn={Boolean(chosen)}
      onNext={() => bloc.next('request-authorisations-facility')}
      showHelpButton={false}
    >
      <SearchWidget hint="Type a name" callback={([typed]) => setName(typed.trim())} onSearch={search} />
      <PrimarySolidButton label="Search" onPress={search} />
      <Load from={getFacilities} of={`${asked.times}`}>
        {(facilities) => {
          if (facilities.length === 0) {
            return asked.name ? <NoResultsTextWidget icon={NOTHING_FOUND} searchText={asked.name} /> : null;
          }
          const names = namesOf(facilities);
          const place = facilities.findIndex(({ practiceNumber }) => practiceNumber === chosen?.practiceNumber);
          return (
            <MultipleChoiceWidget
              name="facilityName"
              options={names}
              initialSelection={names.slice(place, place + 1)}
              onChanged={({ facilityName: [picked = ''] = [] }) => {
                const treatingFacility = facilities[names.indexOf(picked)];
                if (treatingFacility) keep({ treatingFacility });
              }}
            />
          );
        }}
      </Load>
    </LaterStepPage>
  );
}

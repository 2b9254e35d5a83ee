import { use, useEffect } from 'react';
import { Specialty } from '../../../core/models/Specialty';
import { Nav, PageId, usePage } from '../../../core/Nav';
import { useObserver } from '../../../core/Observer';
import { getColor } from '../../../core/style';
import { getString } from '../../../core/Variables';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { Load } from '../../../kit/Load';
import { Page } from '../../../kit/Page';
import { untilUserIdle } from '../../../kit/untilUserIdle';
import { ConsentGate } from '../../consents/views';
import { loadSpecialties } from '../loadSpecialties';
import { SpecialtyList } from '../SpecialtyList';
import { LocationWidget } from './LocationWidget';
import { ProviderResultsPage } from './ProviderResultsPage';
import { beginAtEstimate, choosePlace, searchPlace } from './searchPlace';

/** Asks for a place first when none is known. */
async function openResults(specialty: Specialty): Promise<void> {
  const place = searchPlace.latest ?? (await choosePlace());
  if (!place) return;
  searchPlace.setValue(place);
  await Nav.push('/provider-results', <ProviderResultsPage specialty={specialty} place={place} />);
}

/** The edition's consents are configured for "/carescout". */
export const ProviderPage = () => (
  <ConsentGate name="/carescout">
    <Specialities />
  </ConsentGate>
);

/** If the link names a speciality, its results open at once, unless she has gone on meanwhile. */
function Specialities() {
  const { args } = usePage();
  const id = use(PageId);
  const place = useObserver(searchPlace);
  useEffect(() => {
    const { name, code } = args;
    const open = () => {
      if (code && Nav.isOnTop(id)) void openResults(new Specialty({ name, code }));
    };
    void beginAtEstimate().then(untilUserIdle).then(open);
  }, [args, id]);
  return (
    <Page
      appBar={
        <AppBarWidget
          title={getString().carescout}
          showHelpButton={false}
          backgroundColor={getColor('ProviderPage', 'color1')}
        />
      }
      band={
        <LocationWidget
          label={getString().showingResultsFrom}
          place={place}
          callback={(chosen) => searchPlace.setValue(chosen)}
        />
      }
    >
      <Load from={loadSpecialties}>
        {(specialties) => (
          <SpecialtyList specialties={specialties} onPress={(specialty) => void openResults(specialty)} />
        )}
      </Load>
    </Page>
  );
}

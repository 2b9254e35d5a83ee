import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Constants } from '../../../core/Constants';
import { Specialty } from '../../../core/models/Specialty';
import { Nav, usePage } from '../../../core/Nav';
import { useObserver } from '../../../core/Observer';
import { getColor } from '../../../core/style';
import { toSentenceCase } from '../../../core/utils';
import { getString } from '../../../core/Variables';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { CardWidget } from '../../../kit/cards/CardWidget';
import { Load } from '../../../kit/Load';
import { Page } from '../../../kit/Page';
import { Nothing } from '../../../kit/prompts/Nothing';
import { useIsLarge } from '../../../kit/useIsLarge';
import { ConsentGate } from '../../consents';
import { loadSpecialties } from '../loadSpecialties';
import { LocationWidget } from './LocationWidget';
import { ProviderResultsPage } from './ProviderResultsPage';
import { beginAtEstimate, choosePlace, searchPlace } from './searchPlace';

/** Shows who is near. Where nobody knows the place, the member says it first. */
async function openResults(specialty: Specialty): Promise<void> {
  const place = searchPlace.latest ?? (await choosePlace());
  if (!place) return;
  searchPlace.setValue(place);
  await Nav.push('/provider-results', <ProviderResultsPage specialty={specialty} place={place} />);
}

/** What the doctors are trained in. A link may name a speciality: then its doctors show at once. */
export function ProviderPage() {
  const { args } = usePage();
  const place = useObserver(searchPlace);
  useEffect(() => {
    let isOpen = true;
    const { name, code } = args;
    void beginAtEstimate().then(() => {
      if (isOpen && code) void openResults(new Specialty({ name, code }));
    });
    return () => {
      isOpen = false;
    };
  }, [args]);
  return (
    <ConsentGate name="/carescout">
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
          {(specialties) =>
            specialties.length === 0 ? <Nothing message={getString().noResults} /> : <Cards specialties={specialties} />
          }
        </Load>
      </Page>
    </ConsentGate>
  );
}

/** Two side by side, as long as their letters fit. */
function Cards({ specialties }: { specialties: readonly Specialty[] }) {
  const columns = useIsLarge() ? 1 : 2;
  return (
    <View style={styles.cards}>
      {specialties.map((specialty) => (
        <CardWidget
          key={specialty.code}
          label={toSentenceCase(specialty.name)}
          width={(Constants.maxWidth - 30) / columns - 10}
          onPress={() => void openResults(specialty)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 10 },
});

import { use, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getDoctorsBySpecialty } from '../../../clients/virtual-care/bookings';
import type { Provider } from '../../../clients/virtual-care/bookings/Provider';
import type { FormEntry } from '../../../core/models/FormEntry';
import { Specialty } from '../../../core/models/Specialty';
import { Nav, PageId, usePage } from '../../../core/Nav';
import { getColor, textStyleColor } from '../../../core/style';
import { matchesSearch } from '../../../core/utils';
import { getString } from '../../../core/Variables';
import { SearchPage } from '../../../forms/pickers/SearchPage';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { LoadState, useLoaded } from '../../../kit/Load';
import { Page } from '../../../kit/Page';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { EmptySection } from '../../../kit/prompts/EmptySection';
import { EmptyStateWidget } from '../../../kit/prompts/EmptyStateWidget';
import { Text } from '../../../kit/Text';
import { ConsentGate } from '../../consents/views';
import { UserSelectorWidget } from '../../family/views';
import { checkPatient } from '../checkPatient';
import { DoctorRow } from './DoctorRow';
import { ProviderSelectorWidget } from './ProviderSelectorWidget';
import { VirtualCareCallWidget } from './VirtualCareCallWidget';
import { VirtualCareCheckoutPage } from './VirtualCareCheckoutPage';

const KEY = 'VirtualCareDoctorsWidget';

/** Asks for the speciality first, unless the link names one. */
export function VideoDoctorsPage() {
  const { name, code } = usePage().args;
  if (!code) return <ProviderSelectorWidget callback={VirtualCareDoctorsWidget.nav} />;
  return <VirtualCareDoctorsWidget specialty={new Specialty({ name, code })} />;
}

export const VirtualCareDoctorsWidget = ({ specialty }: { specialty: Specialty }) => (
  <ConsentGate name="/virtual-care">
    <Doctors specialty={specialty} />
  </ConsentGate>
);

function Doctors({ specialty }: { specialty: Specialty }) {
  // Doctors go online and offline all the time.
  const [doctors, tryAgain] = useLoaded(getDoctorsBySpecialty, specialty, 'fresh');
  const { selectYourDoctor, noProvidersFound } = getString();
  if (typeof doctors === 'string') {
    return (
      <Page
        flush
        scrolls={false}
        appBar={<AppBarWidget title={selectYourDoctor} backgroundColor={getColor(KEY, 'color1')} />}
      >
        <LoadState state={doctors} onRetry={tryAgain} />
      </Page>
    );
  }
  if (doctors.length === 0) return <EmptyStateWidget showAppBar title={selectYourDoctor} message={noProvidersFound} />;
  return <DoctorList doctors={doctors} />;
}

VirtualCareDoctorsWidget.nav = (specialty: Specialty): void =>
  void Nav.push('/select-a-doctor', <VirtualCareDoctorsWidget specialty={specialty} />);

/** Asks for the patient and missing details, calls the doctor, then asks for a rating. */
function useCallDoctor(): (practiceNumber: string | null) => Promise<void> {
  const id = use(PageId);
  return async (practiceNumber) => {
    const { whoWouldYouLikeToMakeThisConsulationFor, continueText } = getString();
    const chosen = await UserSelectorWidget.getUser(whoWouldYouLikeToMakeThisConsulationFor);
    const patient = chosen && (await checkPatient(chosen, { buttonText: continueText }));
    if (!patient) return;
    const call = await VirtualCareCallWidget.start(practiceNumber, patient);
    await VirtualCareCheckoutPage.follow(call, id);
  };
}

function DoctorList({ doctors }: { doctors: readonly Provider[] }) {
  const [wanted, setWanted] = useState('');
  const callDoctor = useCallDoctor();
  const { selectYourDoctor, typeYourDoctorsName, noResults, offline } = getString();
  const [entry] = useState<FormEntry>({
    name: 'text',
    label: typeYourDoctorsName,
    hint: typeYourDoctorsName,
    type: 'text',
    textCapitalization: 'none',
  });
  const found = doctors.filter(({ name }) => matchesSearch(wanted, name));
  const choose = ({ name, practiceNumber, vcReady }: Provider) =>
    vcReady ? callDoctor(practiceNumber) : AlertPage.showFailure(`${name} is ${offline}`, offline);
  return (
    <SearchPage
      title={selectYourDoctor}
      entry={entry}
      filter={setWanted}
      items={found}
      keyOf={({ practiceNumber }) => practiceNumber}
      row={(doctor) => <DoctorRow doctor={doctor} onPress={() => void choose(doctor)} />}
      header={wanted ? <Wanted text={wanted} /> : undefined}
      nothing={<EmptySection message={noResults} />}
    />
  );
}

const Wanted = ({ text }: { text: string }) => (
  <View style={[styles.wanted, { backgroundColor: getColor(KEY, 'color1'), borderColor: getColor(KEY, 'color6') }]}>
    <Text style={textStyleColor(KEY, 'color5')}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  wanted: { marginBottom: 10, padding: 15, borderWidth: 1, borderRadius: 10 },
});

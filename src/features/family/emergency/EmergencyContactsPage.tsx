import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { icons } from '../../../core/icons';
import { launchOutsideApp } from '../../../core/launchOutsideApp';
import { LogUtils } from '../../../core/log/LogUtils';
import { Nav, usePage } from '../../../core/Nav';
import { useObserver } from '../../../core/Observer';
import { links } from '../../../core/platform/links';
import { configuration, getString } from '../../../core/Variables';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { PrimaryOutlineButton } from '../../../kit/buttons/PrimaryOutlineButton';
import { LoadState, useLoaded } from '../../../kit/Load';
import { Page } from '../../../kit/Page';
import { EmptySection } from '../../../kit/prompts/EmptySection';
import { IncompleteNote } from '../../../kit/prompts/IncompleteNote';
import { useRowGuard } from '../../../kit/TapGuard';
import { CallRow, FirstCall } from './CallRow';
import { EmergencyContactsBloc } from './EmergencyContactsBloc';
import { loadNumbers, savedNumbers } from './emergencyNumbers';

const callScheme = (number: string | null) => void launchOutsideApp('scheme-emergency-contact', `tel:${number}`);
/** Not logged, because the member's own contacts are private. */
const callOwn = (number: string | null) => void links.open(`tel:${number}`).catch(() => {});

/**
 * Emergency numbers. Some editions open a web site instead; the numbers stay if its address can't be opened, or if this page
 * can't close because it is the home or a tab.
 */
export function EmergencyContactsPage() {
  const { close } = usePage();
  const { useEmergencyContactUrl, emergencyContactUrl: url } = configuration();
  const site = useEmergencyContactUrl && url && links.canOpen(url) ? url : null;
  useEffect(() => {
    if (!site) return;
    void LogUtils.log('emergency_Contact_url', site);
    void launchOutsideApp('emergency_Contact_url', site);
    close();
  }, [site, close]);
  return <Numbers />;
}

/** Shows the member's own contacts even when the scheme's numbers fail to load. */
function Numbers() {
  const [published, tryAgain] = useLoaded(loadNumbers);
  const [kept] = useLoaded(savedNumbers);
  // Shows the stored numbers at once: in an emergency she must not wait for a slow connection.
  const numbers = typeof published === 'string' && typeof kept !== 'string' && kept.length > 0 ? kept : published;
  const { items: contacts, isComplete } = useObserver(EmergencyContactsBloc.contacts);
  useEffect(() => void EmergencyContactsBloc.getEmergencyContacts(), []);
  const listed = typeof numbers === 'string' ? [] : numbers;
  useRowGuard([...listed, ...contacts].map((each) => JSON.stringify(each)));
  const { emergencyContacts, noEmergencyContacts, newEmergencyContact } = getString();
  const add = () => void Nav.push('/emergency-contact');
  return (
    <Page
      flush
      appBar={<AppBarWidget title={emergencyContacts} showHelpButton={false} />}
      band={
        typeof numbers === 'string' && (
          <View style={styles.state}>
            <LoadState state={numbers} onRetry={tryAgain} />
          </View>
        )
      }
      pinned={<PrimaryOutlineButton label={newEmergencyContact} onPress={add} />}
    >
      {listed.map(({ name, number }, index) => {
        const Call = index === 0 ? FirstCall : CallRow;
        return (
          <Call
            key={`${name} ${number}`}
            icon={icons.cross}
            name={name ?? ''}
            number={number}
            onPress={() => callScheme(number)}
          />
        );
      })}
      {contacts.map(({ id, firstName, lastName, relationship, mobileNumber }) => (
        <CallRow
          key={id}
          icon={icons.person}
          name={`${firstName} ${lastName}`}
          number={`${relationship}, ${mobileNumber}`}
          onPress={() => callOwn(mobileNumber)}
        />
      ))}
      {!isComplete && (
        <IncompleteNote message="Some of your own contacts can't be read. Add them again, or contact support." />
      )}
      {numbers.length === 0 && contacts.length === 0 && isComplete && <EmptySection message={noEmergencyContacts} />}
    </Page>
  );
}

const styles = StyleSheet.create({ state: { minHeight: 300 } });

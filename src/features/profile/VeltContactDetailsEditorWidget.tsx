import { StyleSheet, View } from 'react-native';
import type { AddressKind } from '../../clients/administrator/membership/BeneficiaryDetails';
import { VeltMemberDetails } from '../../clients/administrator/membership/VeltMemberDetails';
import type { ItemModel } from '../../core/models/ItemModel';
import { Nav } from '../../core/Nav';
import { configuration } from '../../core/Variables';
import { DorvCardWidget } from '../../kit/cards/DorvCardWidget';
import { LogoPage } from '../../kit/LogoPage';
import { showError } from '../../kit/prompts/showError';
import { type Task, useTask } from '../../kit/useTask';
import { canConfirmPassword } from '../credentials';
import { resetCurrentUser } from '../member';
import { VeltProfileEditorPage } from './VeltProfileEditorPage';

/** Loads the current address first, so that the editor starts with it. */
async function editAddress({ run }: Task, kind: AddressKind): Promise<void> {
  try {
    const beneficiaryDetails = await run(resetCurrentUser);
    const details = new VeltMemberDetails({ beneficiaryDetails });
    void Nav.push(`/edit-${kind}-address`, <VeltProfileEditorPage details={details} kind={kind} />);
  } catch (error) {
    await showError(error);
  }
}

function options(task: Task): ItemModel[] {
  const addresses = [
    {
      title: 'Physical Address',
      description: 'Tap to update your physical address',
      callback: () => void editAddress(task, 'physical'),
    },
    {
      title: 'Postal address',
      description: 'Tap to update your postal address',
      callback: () => void editAddress(task, 'postal'),
    },
  ];
  if (!configuration().vivraEnabled || !canConfirmPassword()) return addresses;
  const email = {
    title: 'Email address',
    description: 'Update your email address',
    callback: () => void Nav.push('/edit-email-address'),
  };
  return [...addresses, email];
}

export function VeltContactDetailsEditorWidget() {
  const task = useTask();
  return (
    <LogoPage
      styleKey="VeltContactDetailsEditorWidget"
      banner="assets/images/login_header.jpg"
      heading="Edit your contact details"
      task={task}
    >
      <View style={styles.cards}>
        {options(task).map(({ title, description, callback }) => (
          <DorvCardWidget key={title} label={title} description={description} margin={0} onPress={callback} />
        ))}
      </View>
    </LogoPage>
  );
}

const styles = StyleSheet.create({ cards: { gap: 10 } });

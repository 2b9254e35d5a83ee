import { StyleSheet } from 'react-native';
import { Nav } from '../../core/Nav';
import { boldText, mediumText, textStyleColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';
import { showInfoPopup } from '../../kit/prompts/showInfoPopup';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { UserManagementBloc } from './UserManagementBloc';

async function logout(): Promise<void> {
  await UserManagementBloc.instance.logout();
  // No page of the member stays open.
  Nav.closeDownTo('/');
}

/** Signs the member out, if they mean it. */
export function confirmLogout(): void {
  const text = getString();
  const actions = (close: () => void) => (
    <>
      <Touchable label="CANCEL" onPress={close} style={styles.cancel}>
        <Text style={[mediumText, boldText, textStyleColor('ProfileManagementPage', 'color1')]}>CANCEL</Text>
      </Touchable>
      <PrimaryOutlineButton
        label="CONTINUE"
        onPress={() => {
          close();
          void logout();
        }}
      />
    </>
  );
  showInfoPopup(text.logout, text.thisWillLogYouOut, actions, { secondRowText: text.usernameAndPassword });
}

const styles = StyleSheet.create({ cancel: { justifyContent: 'center', paddingHorizontal: 20 } });

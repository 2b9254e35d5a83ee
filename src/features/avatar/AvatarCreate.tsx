import CircleArrowLeft from 'lucide-react-native/icons/circle-arrow-left';
import { StyleSheet, View } from 'react-native';
import type { AvatarConfig } from '../../clients/avatar/AvatarConfig';
import { boldText, xlargeText } from '../../core/style';
import { getString } from '../../core/Variables';
import { PrimarySolidButton } from '../../kit/buttons/PrimarySolidButton';
import { IconButton } from '../../kit/IconButton';
import { Text } from '../../kit/Text';
import { AvatarStage } from './AvatarStage';
import { coloursOf } from './colours';
import { pagesFor } from './options';
import { CHOICES, WizardBar, WizardOptions } from './WizardOptions';

/** The look that is being made, and the page on which the member is. */
export interface AvatarWizardState {
  avatarConfig: AvatarConfig;
  wizardPage: number;
}

interface Props {
  state: AvatarWizardState;
  onChange: (state: AvatarWizardState) => void;
  schemeCode: string;
  /** For a member who has a look already: leaves it as it is. */
  onCancel?: () => void;
  onSaved: (look: AvatarConfig) => void;
}

/** The member shapes her figure, one part after another. Each choice shows at once. */
export function AvatarCreate({ state, onChange, schemeCode, onCancel, onSaved }: Props) {
  const { avatarConfig, wizardPage } = state;
  const { card, mark } = coloursOf(schemeCode);
  const pages = pagesFor(avatarConfig);
  const page = pages[wizardPage];
  const goTo = (to: number) => onChange({ avatarConfig, wizardPage: to });
  const select = (look: AvatarConfig) => onChange({ avatarConfig: look, wizardPage });
  return (
    <AvatarStage
      look={avatarConfig}
      header={
        <>
          <View style={styles.end}>
            {onCancel && <IconButton icon={CircleArrowLeft} label={getString().back} size={30} onPress={onCancel} />}
          </View>
          <Text heading={2} style={[xlargeText, boldText, styles.title]}>
            Edit Your Avatar
          </Text>
          <View style={styles.end} />
        </>
      }
    >
      {page ? (
        <WizardOptions key={page.configKey} {...page} look={avatarConfig} selectedColor={mark} onSelect={select} />
      ) : (
        <View style={styles.save}>
          <PrimarySolidButton label="Save Avatar" onPress={() => onSaved(avatarConfig)} />
        </View>
      )}
      <WizardBar
        color={card}
        title={page?.title ?? 'Ready to save?'}
        onBack={wizardPage > 0 ? () => goTo(wizardPage - 1) : undefined}
        onNext={page && (() => goTo(wizardPage + 1))}
      />
    </AvatarStage>
  );
}

const styles = StyleSheet.create({
  end: { width: 48, minHeight: 48 },
  title: { flex: 1, textAlign: 'center' },
  save: { alignItems: 'center', justifyContent: 'center', minHeight: CHOICES },
});

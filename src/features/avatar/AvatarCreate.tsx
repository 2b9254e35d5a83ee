import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AvatarConfig } from '../../clients/avatar/AvatarConfig';
import type { RequestSpec } from '../../clients/avatar/avatar';
import { usePage } from '../../core/Nav';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { PrimarySolidButton } from '../../kit/buttons/PrimarySolidButton';
import { Page } from '../../kit/Page';
import { restoreFocus } from '../../kit/restoreFocus';
import { AvatarStage } from './AvatarStage';
import { coloursOf } from './colours';
import { firstLook, pagesFor } from './options';
import { type AvatarWizardState, begunLook, saveLook } from './ownLook';
import { CHOICES, WizardBar, WizardOptions } from './WizardOptions';

interface Props {
  spec: RequestSpec;
  /** The look to edit. */
  look: AvatarConfig;
}

/** The avatar wizard: one page for each part of the look, with a live preview. */
export function AvatarCreate({ spec, look }: Props) {
  const { close } = usePage();
  const [{ avatarConfig, wizardPage }, setState] = useState(() => begunLook.latest ?? begin(look));
  const change = (state: AvatarWizardState) => {
    setState(state);
    begunLook.setValue(state);
  };
  const goTo = (to: number) => change({ avatarConfig, wizardPage: to });
  const save = () => {
    void saveLook(avatarConfig, spec);
    close();
  };
  // The pressed button may be gone on this page, and the focus with it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each step
  useEffect(() => restoreFocus(null), [wizardPage]);

  const { background, card, mark } = coloursOf(spec.schemeCode);
  const page = pagesFor(avatarConfig)[wizardPage];
  return (
    <Page
      flush
      background={background}
      appBar={<AppBarWidget title="Edit Your Avatar" />}
      pinned={
        <WizardBar
          color={card}
          title={page?.title ?? 'Ready to save?'}
          onBack={wizardPage > 0 ? () => goTo(wizardPage - 1) : undefined}
          onNext={page && (() => goTo(wizardPage + 1))}
        />
      }
    >
      <AvatarStage look={avatarConfig} background={background}>
        {page ? (
          <WizardOptions
            key={page.configKey}
            {...page}
            look={avatarConfig}
            selectedColor={mark}
            onSelect={(changed) => change({ avatarConfig: changed, wizardPage })}
          />
        ) : (
          <View style={styles.save}>
            <PrimarySolidButton label="Save Avatar" onPress={save} />
          </View>
        )}
      </AvatarStage>
    </Page>
  );
}

const begin = (look: AvatarConfig): AvatarWizardState => ({
  avatarConfig: AvatarConfig.fromMap({ ...look.toMap(), avatarVersion: firstLook.avatarVersion }),
  wizardPage: 0,
});

const styles = StyleSheet.create({ save: { alignItems: 'center', justifyContent: 'center', minHeight: CHOICES } });

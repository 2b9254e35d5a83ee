import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePage } from '../core/Nav';
import { getString } from '../core/Variables';
import { AppBarWidget } from '../kit/AppBarWidget';
import { PrimaryOutlineButton } from '../kit/buttons/PrimaryOutlineButton';
import { Emblem } from '../kit/drawings/Emblem';
import { Page } from '../kit/Page';
import { Text } from '../kit/Text';

/** Stands where a page is still being built: titled, honest, and with a way back. */
export function PageToCome({ title }: { title: string }): ReactElement {
  const { close } = usePage();
  return (
    <Page appBar={<AppBarWidget title={title} showHelpButton={false} />} centred>
      <View style={styles.message}>
        <Emblem asset="coming_soon" />
        <Text>This page is on its way.</Text>
        <PrimaryOutlineButton label={getString().back} onPress={() => close()} />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({ message: { alignItems: 'center', gap: 20 } });

import { StyleSheet, View } from 'react-native';
import { boldText, colour, largeText, xMediumText } from '../../core/style';
import { AppBarWidget } from '../AppBarWidget';
import { CustomPlainListWidget } from '../lists/CustomPlainListWidget';
import { Page } from '../Page';
import { Text } from '../Text';
import { controls, indigo } from './controls';
import type { Example } from './Example';
import { pages } from './pages';

/** Shows every control of the kit in every state: to find one for a new page, and to see the effect of a change. */
export function GalleryPage({ more }: { more: Record<string, () => Example[]> }) {
  const names = Object.keys(pages);
  return (
    <Page flush appBar={<AppBarWidget title="Gallery" />}>
      {Object.entries({ ...controls, ...more }).map(([family, examples]) => (
        <Family key={family} name={family} examples={examples()} />
      ))}
      <CustomPlainListWidget
        items={[{ title: 'Pages and dialogs' }, ...names.map((title) => ({ title, description: '' }))]}
        onPress={(index) => pages[names[index - 1] ?? '']?.()}
      />
    </Page>
  );
}

function Family({ name, examples }: { name: string; examples: Example[] }) {
  return (
    <>
      <Text heading={2} style={[largeText, boldText, styles.family]}>
        {name}
      </Text>
      {examples.map(({ name: control, example, onDark, isFlush }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: several are named "… disabled"
        <View key={index} style={styles.example}>
          <Text style={[xMediumText, { color: colour('hint') }, styles.edges]}>{control}</Text>
          <View style={[styles.room, !isFlush && styles.edges, onDark && [styles.dark, { backgroundColor: indigo() }]]}>
            {example}
          </View>
        </View>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  family: { margin: 20 },
  example: { gap: 5, marginBottom: 20 },
  edges: { marginHorizontal: 20 },
  room: { gap: 10 },
  dark: { alignItems: 'center', padding: 15, borderRadius: 14 },
});

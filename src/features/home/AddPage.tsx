import { StyleSheet, View } from 'react-native';
import { icons } from '../../core/icons';
import { Nav } from '../../core/Nav';
import { boldText, getColor, largeText, smallText } from '../../core/style';
import { configuration, getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Emblem } from '../../kit/drawings/Emblem';
import { HeaderBand } from '../../kit/HeaderBand';
import { CustomPlainListWidget } from '../../kit/lists/CustomPlainListWidget';
import { Page } from '../../kit/Page';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { listColumn } from '../../kit/theme/layout';

/** Only a person can be added so far. The other entries are placeholders. */
export function AddPage() {
  const text = getString();
  const color = getColor('AddPage', 'color1');
  const tile = [styles.tile, { backgroundColor: getColor('AddPage', 'color5') }];
  const rows = [
    { title: text.addAnEvent, description: text.birthOfABabyOrPregnancy, icon: icons.cross },
    {
      title: text.addAReport,
      description: `Let other ${configuration().appName} users know when there is no stock`,
      icon: icons.cross,
    },
  ];
  return (
    <Page
      flush
      appBar={<AppBarWidget title="Add new" backgroundColor={color} />}
      band={
        <HeaderBand background={color} style={styles.band}>
          {[text.medication, text.symptom].map((title) => (
            <View key={title} style={[tile, styles.toCome]}>
              <Emblem asset={title === text.medication ? 'add_medication' : 'add_symptom'} size={64} />
              <Word>{title}</Word>
            </View>
          ))}
          <Touchable label={text.person} onPress={() => void Nav.push('/community-member')} style={tile}>
            <Emblem asset="add_person" size={64} />
            <Word>{text.person}</Word>
          </Touchable>
        </HeaderBand>
      }
    >
      <Text heading={2} style={[listColumn, largeText, boldText, styles.heading]}>
        {text.wantToAddSomethingElse}
      </Text>
      <CustomPlainListWidget items={rows} />
    </Page>
  );
}

const Word = ({ children }: { children: string }) => <Text style={[smallText, boldText, styles.word]}>{children}</Text>;

const styles = StyleSheet.create({
  band: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  tile: { minWidth: 104, alignItems: 'center', gap: 5, padding: 10, borderRadius: 14 },
  toCome: { opacity: 0.8 },
  word: { textAlign: 'center' },
  heading: { paddingHorizontal: 20, paddingBottom: 10 },
});

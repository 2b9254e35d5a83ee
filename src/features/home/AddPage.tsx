import { StyleSheet, View } from 'react-native';
import { Nav } from '../../core/Nav';
import { boldText, getColor, largeText } from '../../core/style';
import { configuration, getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Emblem } from '../../kit/drawings/Emblem';
import { CustomPlainListWidget } from '../../kit/lists/CustomPlainListWidget';
import { Page } from '../../kit/Page';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { listColumn } from '../../kit/theme/layout';

const ICON = 0xe800;

/** What a member can add. Only a person can be added yet; the rest is there to be seen. */
export function AddPage() {
  const text = getString();
  const color = getColor('AddPage', 'color1');
  const tile = [styles.tile, { backgroundColor: getColor('AddPage', 'color5') }];
  const rows = [
    { title: text.addAnEvent, description: text.birthOfABabyOrPregnancy, icon: ICON },
    {
      title: text.addAReport,
      description: `Let other ${configuration().appName} users know when there is no stock`,
      icon: ICON,
    },
  ];
  return (
    <Page
      flush
      appBar={<AppBarWidget title="Add new" backgroundColor={color} />}
      band={
        <View style={[styles.band, { backgroundColor: color }]}>
          {[text.medication, text.symptom].map((title) => (
            <View key={title} role="img" aria-label={title} style={tile}>
              <Emblem asset={title === text.medication ? 'add_medication' : 'add_symptom'} size={84} />
            </View>
          ))}
          <Touchable label={text.person} onPress={() => void Nav.push('/community-member')} style={tile}>
            <Emblem asset="add_person" size={84} />
          </Touchable>
        </View>
      }
    >
      <Text heading={2} style={[listColumn, largeText, boldText, styles.heading]}>
        {text.wantToAddSomethingElse}
      </Text>
      <CustomPlainListWidget items={rows} />
    </Page>
  );
}

const styles = StyleSheet.create({
  band: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-evenly', gap: 10, padding: 20 },
  tile: { width: 100, height: 100, alignItems: 'center', justifyContent: 'center', borderRadius: 14 },
  heading: { paddingHorizontal: 20, paddingBottom: 10 },
});

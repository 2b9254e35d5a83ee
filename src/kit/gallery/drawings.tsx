import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { icons } from '../../core/icons';
import { colour } from '../../core/style';
import { Banner } from '../drawings/Banner';
import { Emblem } from '../drawings/Emblem';
import { KeloIcon } from '../icons/KeloIcon';
import { Text } from '../Text';
import type { Example } from './Example';

const emblems = [
  'success',
  'error',
  'kelo_no_network_no_bg',
  'question_mark',
  'add_person',
  'add_medication',
  'qve_clinical_results_no_data',
  'qve_medications_no_data',
  'qve_health_screening_no_data',
  'qve_cron_conditions_no_data',
  'qve_consultations_no_data',
  'qve_fitness_device_no_data',
];
const outcomes = ['success', 'error', 'kelo_no_network_no_bg'];
const banners = ['login_header', 'virtualcare_header', 'mymeds_header'];

export const drawings = (): Example[] => [
  { name: 'Emblem', example: <Emblems names={emblems} /> },
  { name: '… on a dark colour', onDark: true, example: <Emblems names={outcomes} onDark /> },
  ...banners.map((asset) => ({ name: `Banner, ${asset}`, example: <Banner asset={asset} /> })),
  {
    name: 'KeloIcon',
    example: (
      <Icons
        names={Object.keys(icons) as (keyof typeof icons)[]}
        icon={(name) => <KeloIcon code={icons[name]} color={colour('main')} />}
      />
    ),
  },
];

const Emblems = ({ names, onDark }: { names: string[]; onDark?: boolean }) => (
  <View style={styles.grid}>
    {names.map((name) => (
      <Emblem key={name} asset={name} size={100} onDark={onDark} />
    ))}
  </View>
);

interface IconsProps<N> {
  names: readonly N[];
  icon: (name: N) => ReactElement;
}

export const Icons = <N extends string>({ names, icon }: IconsProps<N>) => (
  <View style={styles.grid}>
    {names.map((name) => (
      <View key={name} style={styles.icon}>
        {icon(name)}
        <Text maxFontSizeMultiplier={1.3}>{name}</Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  icon: { minWidth: 90, alignItems: 'center' },
});

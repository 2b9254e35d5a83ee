import { StyleSheet, View } from 'react-native';
import { getColor } from '../../core/style';
import { Banner } from '../drawings/Banner';
import { Emblem } from '../drawings/Emblem';
import { AppIcon } from '../icons/AppIcon';
import { AppIcons } from '../icons/AppIcons';
import { KeloIcon } from '../icons/KeloIcon';
import { KeloIcons } from '../icons/KeloIcons';
import { Text } from '../Text';
import type { Example } from './controls';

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

/** Pictures and icons. */
export const drawings = (): Example[] => [
  { name: 'Emblem', example: <Emblems names={emblems} /> },
  { name: '… on a dark colour', onDark: true, example: <Emblems names={outcomes} onDark /> },
  ...banners.map((asset) => ({ name: `Banner, ${asset}`, example: <Banner asset={asset} /> })),
  { name: 'KeloIcon, by code', example: <Icons codes={KeloIcons} Icon={KeloIcon} /> },
  { name: 'AppIcon, by code', example: <Icons codes={AppIcons} Icon={AppIcon} /> },
];

const Emblems = ({ names, onDark }: { names: string[]; onDark?: boolean }) => (
  <View style={styles.grid}>
    {names.map((name) => (
      <Emblem key={name} asset={name} size={100} onDark={onDark} />
    ))}
  </View>
);

interface IconsProps {
  codes: Readonly<Record<number, unknown>>;
  Icon: typeof KeloIcon;
}

const Icons = ({ codes, Icon }: IconsProps) => (
  <View style={styles.grid}>
    {Object.keys(codes).map((code) => (
      <View key={code} style={styles.icon}>
        <Icon code={Number(code)} color={getColor('App', 'color1')} />
        <Text maxFontSizeMultiplier={1.3}>0x{Number(code).toString(16)}</Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  icon: { minWidth: 60, alignItems: 'center' },
});

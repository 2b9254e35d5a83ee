import { StyleSheet, View } from 'react-native';
import type { Example } from '../../../kit/gallery/controls';
import { judge } from '../../../kit/health/DataSeverityRanges';
import { ClinicalTile, type Reading } from './ClinicalTile';
import type { DeviceData } from './metrics';
import { WearableBlockLayout } from './WearableBlockLayout';

const reading = (type: 'bmi' | 'bp' | 'cholesterol', value: string, more: Partial<Reading>): Reading => ({
  ...judge(type, Number.parseFloat(value)),
  value: value.split('/'),
  unit: null,
  source: 'Self captured',
  severityText: '',
  ...more,
});

const device = (point: string, unit: string): DeviceData => ({ unit, points: [{ point }] });

/** The tiles of the health record in every state, for the gallery page. */
export const resultExamples = (): Example[] => [
  {
    name: 'ClinicalTile: a value, two numbers, never captured',
    example: (
      <View style={styles.row}>
        <View style={styles.column}>
          <ClinicalTile
            of="bmi"
            reading={reading('bmi', '24.0', { unit: 'kg/m2', severityText: 'In a good range' })}
            onCapture={() => {}}
          />
          <ClinicalTile
            of="cholesterol"
            reading={reading('cholesterol', '4.9', { unit: 'mmol/L', severityText: 'A little raised' })}
            onCapture={() => {}}
          />
          <ClinicalTile of="bp" onCapture={() => {}} />
        </View>
        <View style={styles.column}>
          <ClinicalTile
            of="bp"
            reading={reading('bp', '146.0/92.0', { unit: 'mmHg', severityText: 'Too high' })}
            onCapture={() => {}}
          />
          <ClinicalTile of="glucose" onCapture={() => {}} />
        </View>
      </View>
    ),
  },
  {
    name: 'WearableBlockLayout',
    example: (
      <WearableBlockLayout
        heartRate={device('68', 'bpm')}
        steps={device('6200', 'steps')}
        calories={device('1850.5', 'kcal')}
        stress={device('70', '%')}
        vO2Max={device('no reading', 'ml/kg/min')}
        sleep={device('7.5', 'hours')}
      />
    ),
  },
  { name: '… one value', example: <WearableBlockLayout calories={device('450', 'kcal')} /> },
];

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  column: { flex: 1, gap: 12 },
});

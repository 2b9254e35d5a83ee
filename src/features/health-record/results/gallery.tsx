import { useState } from 'react';
import type { WearableModel } from '../../../clients/health-record/summary/WearableModel';
import { colour } from '../../../core/style';
import { Icons } from '../../../kit/gallery/drawings';
import type { Example } from '../../../kit/gallery/Example';
import { AppIcon } from '../AppIcon';
import { type AppIconName, AppIcons } from '../AppIcons';
import { BasicInfoButton } from '../BasicInfoButton';
import { showBottomModal } from '../BottomModal';
import { NoEntry } from '../history/NoEntry';
import { RecordDropdown } from '../history/RecordDropdown';
import { RecordLine } from '../history/RecordLine';
import { NoDataSection } from '../NoDataSection';
import { SectionTabs } from '../SectionTabs';
import { ClinicalBlockLayout } from './ClinicalBlockLayout';
import { HealthScoreConnectable } from './HealthScoreConnectable';
import { WearableBlockLayout } from './WearableBlockLayout';

const indication = (name: string, point: string, unit: string) => ({
  name,
  point,
  unit,
  source: 'Self captured',
  severity: null,
});

const measured = (point: string, unit: string) => ({ unit, points: [{ point }] });

const watch: WearableModel = {
  deviceName: 'My Watch',
  wearableHeartRateDataModel: measured('68', 'bpm'),
  wearableStepsDataModel: measured('6200', 'steps'),
  wearableCaloriesDataModel: measured('1850.5', 'kcal'),
  wearableStressDataModel: measured('70', '%'),
  wearableOxygenSaturationDataModel: measured('no reading', 'ml/kg/min'),
  wearableSleepDataModel: measured('7.5', 'hours'),
};

const Sources = () => (
  <>
    {([true, 'none', 'not read'] as const).map((source) => (
      <HealthScoreConnectable
        key={String(source)}
        icon="watch"
        title="My Watch"
        actionText="Connect Now"
        source={source}
        onTap={() => {}}
      />
    ))}
  </>
);

function Tabs() {
  const names = ['BMI', 'Blood Pressure', 'Cholesterol', 'Glucose'];
  const [active, setActive] = useState('BMI');
  return <SectionTabs all={names} active={active} onChoose={setActive} />;
}

/** The tiles of the health record for the gallery page, in every state. */
export const examples = (): Example[] => [
  {
    name: 'AppIcon',
    example: (
      <Icons
        names={Object.keys(AppIcons) as AppIconName[]}
        icon={(name) => <AppIcon name={name} color={colour('main')} />}
      />
    ),
  },
  { name: 'SectionTabs', example: <Tabs />, isFlush: true },
  {
    name: 'BasicInfoButton, showBottomModal',
    example: (
      <BasicInfoButton
        label="About clinical data"
        onTap={() => showBottomModal({ icon: 'clipboard', title: 'Clinical Data', text: 'Your latest readings.' })}
      />
    ),
  },
  {
    name: 'ClinicalBlockLayout',
    example: (
      <ClinicalBlockLayout
        indications={[
          indication('BMI', '24', 'kg/m2'),
          indication('Cholesterol', '4.9', 'mmol/L'),
          indication('LDL Cholesterol', '3.1', 'mmol/L'),
          indication('Blood Pressure', '146/92', 'mmHg'),
        ]}
      />
    ),
  },
  { name: '… nothing captured', example: <ClinicalBlockLayout indications={[]} /> },
  {
    name: 'RecordDropdown',
    example: (
      <RecordDropdown title="Dr B Nkosi" subtitle="General practitioner">
        <RecordLine title="ACUTE BRONCHITIS" aside="J20.9" />
        <NoEntry />
      </RecordDropdown>
    ),
  },
  {
    name: 'NoDataSection',
    example: (
      <NoDataSection imagePath="qve_medications_no_data" title="Nothing yet" text="Your *medicine* will stand here." />
    ),
  },
  { name: 'HealthScoreConnectable: connected, not connected, not read', example: <Sources /> },
  { name: 'WearableBlockLayout', example: <WearableBlockLayout wearable={watch} /> },
  {
    name: '… one value',
    example: (
      <WearableBlockLayout wearable={{ deviceName: null, wearableCaloriesDataModel: measured('450', 'kcal') }} />
    ),
  },
];

import { useState } from 'react';
import { View } from 'react-native';
import { icons } from '../../core/icons';
import { boldText, colour, italicText, largeText, xlargeText } from '../../core/style';
import { PrimaryOutlineButton } from '../buttons/PrimaryOutlineButton';
import { KeloIcon } from '../icons/KeloIcon';
import { CustomPlainListWidget } from '../lists/CustomPlainListWidget';
import { ListHeaderWidget } from '../lists/ListHeaderWidget';
import { ListRow } from '../lists/ListRow';
import { ListWidgetFromMap } from '../lists/ListWidgetFromMap';
import { RowList } from '../lists/RowList';
import { SimpleListWidget } from '../lists/SimpleListWidget';
import { type SimpleListStyle, SlotRow, type Slots } from '../lists/SlotRow';
import { ToggleSettingsListTile } from '../lists/ToggleSettingsListTile';
import { StatusTag } from '../StatusTag';
import { Text } from '../Text';
import type { Example } from './Example';

const tap = () => {};

const claims = [
  { title: 'Gynaecologist and obstetrician', date: '4 Nov 2026', kind: 'warning', items: '2 of 3 items approved' },
  { title: 'Blue Kettle Family Practice', date: '3 Nov 2026', kind: 'success', items: '1 of 1 items approved' },
  { title: 'Lantern Lane Optometry', date: '9 Oct 2026', kind: 'error', items: '0 of 2 items approved' },
] as const;

const claimRow = ({ title, date, kind, items }: (typeof claims)[number]) => (
  <ListRow title={title} description={`Date: ${date}`} status={{ kind, label: items }} onPress={tap} />
);

const rows = (): Example[] => [
  {
    name: 'ListRow: icon, second line, value',
    example: (
      <>
        <ListRow
          icon={icons.clipboard}
          title="Pre-authorisations"
          description="Hospital, medicine and scans"
          onPress={tap}
        />
        <ListRow icon={icons.wallet} title="Day-to-day benefits" value="R 13 850" onPress={tap} />
        <ListRow icon={icons.care} title="Physiotherapy" description="Shared by your family" value="R 5 400.00" />
      </>
    ),
  },
  {
    name: '… with the icon of all rows',
    example: (
      <>
        <ListRow
          sharesIcon
          icon={icons.document}
          title="Tax certificate"
          description="For your tax return"
          onPress={tap}
        />
        <ListRow sharesIcon icon={icons.document} title="Membership certificate" onPress={tap} />
      </>
    ),
  },
  {
    name: '… picture, status, button',
    example: (
      <>
        <ListRow
          picture="assets/images/avatar.png"
          title="Nomathemba Mokwena-Khumalo"
          description="Spouse"
          onPress={tap}
        />
        <ListRow title="Amo Mokwena" status={{ kind: 'info', label: 'Waiting for documents' }} onPress={tap} />
        <ListRow
          title="Themba Mokwena"
          description="Active"
          end={<PrimaryOutlineButton label="Remove" onPress={tap} />}
        />
      </>
    ),
  },
];

const Heading = ({ text }: { text: string }) => <Text style={[xlargeText, boldText]}>{text}</Text>;
const Soft = ({ text }: { text: string }) => <Text style={italicText()}>{text}</Text>;

/** Rows as pages use them. */
const slots: Readonly<Record<SimpleListStyle, () => Slots>> = {
  style1: () => [
    <KeloIcon key="icon" code={icons.bank} color={colour('main')} />,
    <Heading key="title" text="Savings Account" />,
    <Soft key="end" text="Linked" />,
    <Soft key="number" text="Account ending in 4471" />,
  ],
  style2: () => [
    <StatusTag key="status" kind="warning" label="Pending" />,
    <Heading key="doctor" text="Dr Lerato Dube-Nkosi" />,
    <Text key="reason">Laparoscopic cholecystectomy</Text>,
    <Soft key="number" text="No. 48213907" />,
    <Soft key="beside" text="3 days" />,
  ],
  style3: () => [<Heading key="title" text="Specialised radiology" />, <Soft key="end" text="MRI or CT scans" />],
  style4: () => [<Heading key="title" text="Hypercholesterolaemia" />, <Soft key="line" text="2 medicines" />],
  style5: () => [
    <KeloIcon key="icon" code={icons.wallet} color={colour('second')} />,
    <View key="quote">
      <Soft text="Your debit order goes up by" />
      <Text style={largeText}>R 1 200.00</Text>
    </View>,
  ],
  style6: () => [
    <Text key="code" style={[largeText, boldText]}>
      01
    </Text>,
    <Text key="name">Nomathemba Mokwena-Khumalo</Text>,
  ],
};

/** The parts of lists, with the longest words that must fit. */
export const lists = (): Example[] =>
  [
    ...rows(),
    {
      name: 'RowList of ListRows',
      example: <RowList items={claims} keyOf={({ title }) => title} row={claimRow} />,
    },
    {
      name: 'SimpleListWidget',
      example: <SimpleListWidget itemCount={1} rowBuilder={slots.style1} onPress={tap} />,
    },
    ...Object.entries(slots).map(([style, build]) => ({
      name: `SlotRow, ${style}`,
      example: (
        <SlotRow
          style={style as SimpleListStyle}
          slots={build()}
          onPress={style === 'style4' || style === 'style5' ? undefined : tap}
        />
      ),
    })),
    {
      name: 'ListHeaderWidget',
      example: <ListHeaderWidget title="Manage your dependants" subtitle="Tap one to see more" />,
    },
    {
      name: 'CustomPlainListWidget',
      example: (
        <CustomPlainListWidget
          onPress={tap}
          items={[
            { title: 'My services' },
            { title: 'Emergency', description: 'In case of emergency', icon: icons.ambulance },
            { title: 'Questionnaires', description: 'Complete medical aid questionnaires', icon: icons.questions },
            { title: 'Messages', description: '', icon: icons.letter },
          ]}
        />
      ),
    },
    { name: 'ToggleSettingsListTile', example: <Toggle /> },
    {
      name: 'ListWidgetFromMap',
      example: (
        <ListWidgetFromMap
          items={['Savings Account', 'Cheque Account']}
          itemBuilder={(item) => <ListRow title={item} />}
        />
      ),
    },
  ].map((example) => ({ ...example, isFlush: true }));

function Toggle() {
  const [isOn, setOn] = useState(true);
  return (
    <ToggleSettingsListTile
      title="Enable biometric login"
      subtitle="Sign in with your face or fingerprint"
      value={isOn}
      onChange={setOn}
    />
  );
}

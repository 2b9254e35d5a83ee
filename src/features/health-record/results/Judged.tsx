import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DataTypeSeverity, Judgement } from '../../../kit/health/DataSeverityRanges';
import { StatusTag } from '../../../kit/StatusTag';
import { RingedValue } from './RingedValue';

/** What the colour of a ring says. */
const words: Readonly<Record<Exclude<DataTypeSeverity, 'none'>, ComponentProps<typeof StatusTag>>> = {
  good: { kind: 'success', label: 'In a good range' },
  neutral: { kind: 'warning', label: 'A little out of range' },
  bad: { kind: 'error', label: 'Out of range' },
};

interface Props extends Judgement {
  size: number;
  children: ReactNode;
}

/** The value of today in a large ring, and in words how it is to be taken. */
export function Judged({ severity, percentage, size, children }: Props) {
  return (
    <View style={styles.judged}>
      <RingedValue severity={severity} percentage={percentage} size={size} lineWidth={8}>
        {children}
      </RingedValue>
      <View>{severity !== 'none' && <StatusTag {...words[severity]} />}</View>
    </View>
  );
}

const styles = StyleSheet.create({ judged: { alignItems: 'center', gap: 15, paddingTop: 10 } });

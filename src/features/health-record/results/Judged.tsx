import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { StatusTag } from '../../../kit/StatusTag';
import type { Judgement } from './DataSeverityRanges';
import { RingedValue } from './RingedValue';

const kinds = { none: null, good: 'success', neutral: 'warning', bad: 'error' } as const;

interface Props extends Judgement {
  size: number;
  children: ReactNode;
}

/** A value in a large ring, with its judgement in words. */
export function Judged({ severity, percentage, words, size, children }: Props) {
  const kind = kinds[severity];
  return (
    <View style={styles.judged}>
      <RingedValue severity={severity} percentage={percentage} size={size} lineWidth={8}>
        {children}
      </RingedValue>
      <View>{kind && words && <StatusTag kind={kind} label={words} />}</View>
    </View>
  );
}

const styles = StyleSheet.create({ judged: { alignItems: 'center', gap: 15, paddingTop: 10 } });

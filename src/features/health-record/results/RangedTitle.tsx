import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { SectionTitle } from '../SectionTitle';
import { RangeMenu } from './RangeMenu';

type Props = ComponentProps<typeof SectionTitle> & ComponentProps<typeof RangeMenu>;

export const RangedTitle = ({ range, onChoose, onOpen, ...title }: Props) => (
  <View style={styles.head}>
    <View style={styles.title}>
      <SectionTitle {...title} />
    </View>
    <RangeMenu range={range} onChoose={onChoose} onOpen={onOpen} />
  </View>
);

const styles = StyleSheet.create({
  title: { maxWidth: '100%' },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    // Small, because the info button has its own padding.
    rowGap: 10,
    marginBottom: 15,
  },
});

import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colour } from '../../../core/style';
import { listColumn } from '../../../kit/theme/layout';
import { pageGrey } from '../../../kit/theme/status';
import { SectionTitle } from '../SectionTitle';

interface Props extends ComponentProps<typeof SectionTitle> {
  isGrey?: boolean;
  children: ReactNode;
}

export const Section = ({ isGrey, children, ...title }: Props) => (
  <View style={{ backgroundColor: isGrey ? pageGrey : colour('page') }}>
    <View style={[listColumn, styles.section]}>
      <SectionTitle {...title} />
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create({ section: { gap: 15, paddingHorizontal: 20, paddingVertical: 25 } });

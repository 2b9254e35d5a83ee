import { StyleSheet } from 'react-native';
import { boldText, largeText, textStyleColor, xMediumText } from '../../core/style';
import { Text } from '../Text';

interface Props {
  title?: string;
  subtitle?: string;
}

/** Stands above a list. */
export function ListHeaderWidget({ title, subtitle }: Props) {
  return (
    <>
      {title && (
        <Text heading={2} style={[largeText, boldText, textStyleColor('ListHeaderWidget', 'color7'), styles.title]}>
          {title}
        </Text>
      )}
      {subtitle && (
        <Text style={[xMediumText, textStyleColor('ListHeaderWidget', 'color8'), styles.subtitle]}>{subtitle}</Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  title: { margin: 20 },
  subtitle: { marginHorizontal: 20, marginBottom: 30 },
});

import { type DimensionValue, StyleSheet } from 'react-native';
import { boldText, colour, xlargeText } from '../../core/style';
import { RowChevron } from '../lists/RowChevron';
import { RowColumns } from '../lists/RowColumns';
import { Text } from '../Text';
import { Card } from './Card';

interface Props {
  label: string;
  description?: string;
  margin?: DimensionValue;
  onPress?: () => void;
}

export const DorvCardWidget = ({ label, description, margin, onPress }: Props) => (
  <Card onPress={onPress} style={margin === undefined ? styles.apart : { margin }}>
    <RowColumns
      lines={
        <>
          <Text style={[xlargeText, boldText]}>{label}</Text>
          {description && <Text style={{ color: colour('hint') }}>{description}</Text>}
        </>
      }
      mark={onPress && <RowChevron />}
    />
  </Card>
);

const styles = StyleSheet.create({ apart: { marginHorizontal: 20, marginBottom: 10 } });

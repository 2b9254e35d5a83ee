import { StyleSheet, View } from 'react-native';
import { icons } from '../../core/icons';
import type { Specialty } from '../../core/models/Specialty';
import { toSentenceCase } from '../../core/utils';
import { getString } from '../../core/Variables';
import { CustomPlainListWidget } from '../../kit/lists/CustomPlainListWidget';
import { EmptySection } from '../../kit/prompts/EmptySection';

interface Props {
  specialties: readonly Specialty[];
  onPress: (specialty: Specialty) => void;
}

export function SpecialtyList({ specialties, onPress }: Props) {
  if (specialties.length === 0) return <EmptySection message={getString().noResults} />;
  return (
    <View style={styles.rows}>
      <CustomPlainListWidget
        items={specialties.map((specialty) => ({
          title: toSentenceCase(specialty.name),
          description: '',
          icon: icons.person,
          callback: () => onPress(specialty),
        }))}
      />
    </View>
  );
}

// Rows have a side margin of their own, in addition to the page's.
const styles = StyleSheet.create({ rows: { marginHorizontal: -20 } });

import { StyleSheet, View } from 'react-native';
import type { Specialty } from '../../core/models/Specialty';
import { toSentenceCase } from '../../core/utils';
import { getString } from '../../core/Variables';
import { CardWidget } from '../../kit/cards/CardWidget';
import { Nothing } from '../../kit/prompts/Nothing';
import { listWidth } from '../../kit/theme/layout';
import { useIsLarge } from '../../kit/useIsLarge';

interface Props {
  specialties: readonly Specialty[];
  onPress: (specialty: Specialty) => void;
}

/** What doctors are trained in: two cards side by side, as long as their letters fit. */
export function SpecialtyCards({ specialties, onPress }: Props) {
  const columns = useIsLarge() ? 1 : 2;
  if (specialties.length === 0) return <Nothing message={getString().noResults} />;
  return (
    <View style={styles.cards}>
      {specialties.map((specialty) => (
        <CardWidget
          key={specialty.code}
          label={toSentenceCase(specialty.name)}
          width={(listWidth() - 30) / columns - 10}
          onPress={() => onPress(specialty)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
});

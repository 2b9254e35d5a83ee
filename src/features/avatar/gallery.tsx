import { StyleSheet, View } from 'react-native';
import { AvatarConfig } from '../../clients/avatar/AvatarConfig';
import type { Example } from '../../kit/gallery/Example';
import { AvatarFigure } from './figure/AvatarFigure';
import { AvatarTile } from './figure/AvatarTile';
import { firstLook, pagesFor } from './options';

const woman = AvatarConfig.fromMap({ ...firstLook.toMap(), skinColor: 'skincolor_dark_brown' });
const man = AvatarConfig.fromMap({ ...woman.toMap(), gender: 'male', pants: 'long_pants_rectangle' });
const moods = ['base', 'happy', 'sad', 'impatient', 'fit'];

const choicesOf = (look: AvatarConfig, whose: string): Example[] =>
  pagesFor(look)
    .filter(({ options }) => !options[0]?.color)
    .map(({ configKey, title, options }) => ({
      name: `${title}, ${whose}`,
      example: (
        <View style={styles.choices}>
          {options.map(({ value }) => (
            <View key={value} style={styles.tile}>
              <AvatarTile look={AvatarConfig.fromMap({ ...look.toMap(), [configKey]: value })} part={configKey} />
            </View>
          ))}
        </View>
      ),
    }));

export const examples = (): Example[] => [
  ...[woman, man].map((look) => ({
    name: `AvatarFigure, ${look.gender}`,
    example: (
      <View style={styles.choices}>
        {moods.map((mood) => (
          <AvatarFigure key={mood} look={look} mood={mood} height={200} />
        ))}
      </View>
    ),
  })),
  ...choicesOf(woman, 'female'),
  ...choicesOf(man, 'male'),
];

const styles = StyleSheet.create({
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  tile: {
    width: 150,
    height: 80,
    alignItems: 'center',
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: '#E8EDF6',
  },
});

import { StyleSheet, View } from 'react-native';
import type { Part } from '../../../clients/health-record/summary/Summary';
import { boldText, colour, xMediumText } from '../../../core/style';
import { Card } from '../../../kit/cards/Card';
import { Text } from '../../../kit/Text';
import { Touchable } from '../../../kit/Touchable';
import { status } from '../../../kit/theme/status';
import { AppIcon } from '../AppIcon';
import type { AppIconName } from '../AppIcons';

interface Props {
  icon: AppIconName;
  title: string;
  /** The link text while the source is not connected; may be empty. */
  actionText: string;
  source: Part<object | true>;
  onTap: () => void;
}

const standings = {
  connected: { icon: 'check', color: status.success.text },
  'not connected': { icon: 'close', color: status.error.text },
  'could not be read': { icon: 'alert', color: status.warning.text },
} as const;

function standingOf(source: Props['source']): keyof typeof standings {
  if (source === 'not read') return 'could not be read';
  return source === 'none' ? 'not connected' : 'connected';
}

/** A source of the health summary, and whether it is connected. */
export function HealthScoreConnectable({ icon, title, actionText, source, onTap }: Props) {
  const action = source === 'none' && actionText;
  const standing = standingOf(source);
  const { color, ...mark } = standings[standing];
  return (
    <View>
      <Touchable
        label={`${[title, action].filter(Boolean).join(' ')}, ${standing}`}
        onPress={onTap}
        style={styles.target}
      >
        <Card style={styles.card}>
          <AppIcon name={icon} color={colour('main')} />
          <Text style={[xMediumText, boldText, { color: colour('main') }, styles.words]}>
            {title}
            {action && <Text style={[xMediumText, boldText, { color }]}>{`\n${action}`}</Text>}
          </Text>
        </Card>
      </Touchable>
      <View style={[styles.badge, { backgroundColor: colour('page'), borderColor: colour('line') }]}>
        <AppIcon name={mark.icon} color={color} size={14} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  target: { borderRadius: 14 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 62, padding: 8 },
  words: { flex: 1 },
  badge: {
    position: 'absolute',
    right: -4,
    bottom: -4,
    padding: 3,
    borderRadius: 12,
    borderWidth: 1,
    pointerEvents: 'none',
  },
});

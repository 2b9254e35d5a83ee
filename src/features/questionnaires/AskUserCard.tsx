import Circle from 'lucide-react-native/icons/circle';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import { StyleSheet, View } from 'react-native';
import type { AskUserData, AskUserItem } from '../../clients/product/askUser/AskUserData';
import { Nav } from '../../core/Nav';
import { boldText, getColor, mediumText, textStyleColor } from '../../core/style';
import { Card } from '../../kit/cards/Card';
import { RowColumns } from '../../kit/lists/RowColumns';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { faded } from '../../kit/theme/colour';

const KEY = 'AskUserWidget';
/** For finished tasks on the dark card. */
const LIGHT_GREEN = '#A5D6A7';

interface Props {
  data: AskUserData;
  /** Called on each tap, also on a finished task. */
  onTap?: (item: AskUserItem) => void;
}

/** What the scheme asks the member to do, the required tasks first. */
export function AskUserCard({ data, onTap }: Props) {
  const { title, description } = data;
  const [required, optional] = [data.getRequiredItems(), data.getOptionalItems()];
  const white = textStyleColor(KEY, 'color5');
  const rows = (items: AskUserItem[]) =>
    // biome-ignore lint/suspicious/noArrayIndexKey: tasks need not have names, and their order stays
    items.map((item, index) => <AskUserItemWidget key={index} item={item} onTap={() => onTap?.(item)} />);
  return (
    <Card background={getColor(KEY, 'color7')} style={styles.card}>
      {title && (
        <View style={[styles.banner, { backgroundColor: getColor(KEY, 'color1') }]}>
          <Text heading={2} style={[mediumText, boldText, styles.capitals, white]}>
            {title.toUpperCase()}
          </Text>
        </View>
      )}
      {description && <Text style={[mediumText, styles.description, white]}>{description}</Text>}
      {rows(required)}
      {required.length > 0 && optional.length > 0 && (
        <Text heading={2} style={[mediumText, boldText, styles.optional, white]}>
          Optional
        </Text>
      )}
      {rows(optional)}
    </Card>
  );
}

function AskUserItemWidget({ item, onTap }: { item: AskUserItem; onTap: () => void }) {
  const { title, done, action } = item;
  const white = getColor(KEY, 'color5');
  const color = done ? LIGHT_GREEN : white;
  const text = { color: done ? faded(white, 0.8) : white };
  const state = done ? 'Done' : 'START';
  const Icon = done ? CircleCheck : Circle;
  const open = () => {
    onTap();
    if (!done && action) void Nav.navOnTap(action, { title });
  };
  return (
    <Touchable
      label={null}
      onPress={open}
      ripple={white}
      style={[styles.row, { borderColor: color }, done && { backgroundColor: faded(LIGHT_GREEN, 0.1) }]}
    >
      <RowColumns
        start={<Icon color={color} size={24} />}
        lines={<Text style={[mediumText, text]}>{title}</Text>}
        end={<Text style={[mediumText, boldText, text]}>{state}</Text>}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // The last row has a bottom margin of its own.
  card: { gap: 0, padding: 20, paddingBottom: 0 },
  banner: { alignSelf: 'center', paddingHorizontal: 20, paddingVertical: 10, borderRadius: 10 },
  capitals: { letterSpacing: 0.3, textAlign: 'center' },
  description: { marginTop: 10, marginBottom: 40, textAlign: 'center' },
  optional: { marginTop: 30, marginBottom: 20 },
  row: {
    justifyContent: 'center',
    minHeight: 50,
    padding: 10,
    marginBottom: 20,
    borderWidth: 1,
    borderRadius: 14,
  },
});

import Check from 'lucide-react-native/icons/check';
import { Fragment, type ReactElement, useReducer, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { boldText, getColor, textStyleColor, xlargeText } from '../../core/style';
import { useRowGuard } from '../../kit/TapGuard';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { status } from '../../kit/theme/status';
import { useIsLargeText } from '../../kit/useIsLargeText';
import { moveFocus } from '../arrowKeys';
import { ChoiceMarker } from '../ChoiceMarker';
import { useIsNarrow } from '../useIsNarrow';

const KEY = 'SelectorButtonsWidget';

interface Props {
  labels: readonly string[];
  /** Receives the index of each tapped row, also when the tap clears a choice. */
  callback: (index: number) => void;
  /** One row can be chosen. */
  singleSelect?: boolean;
  /** Several rows can be chosen. */
  multiSelect?: boolean;
  /** A second tap clears the choice. */
  toggle?: boolean;
  showChecks?: boolean;
  initialSelected?: number;
  /** The owner's set of chosen rows. It is changed in place. */
  initialSelections?: Set<number>;
  /** A second button at the end of each row except `hideActionIndex`. It reports the row without choosing it. */
  actionText?: string;
  hideActionIndex?: number;
  /** Draws the end of a row. */
  trailingBuilder?: (index: number) => ReactElement;
  /** Draws whole rows: those in `customRows`, or all if there are none. */
  customRowBuilder?: (index: number) => ReactElement;
  customRows?: readonly number[];
  rowHeight?: number;
  /** For short labels, such as times of day: three fit side by side. */
  areShort?: boolean;
}

/** Framed rows to choose from. The surrounding page scrolls them. */
export function SelectorButtonsWidget({ labels, customRowBuilder, customRows = [], ...props }: Props) {
  const { callback, singleSelect, multiSelect, toggle, initialSelected = -1 } = props;
  const [selected, setSelected] = useState(initialSelected);
  const [selections] = useState(props.initialSelections ?? new Set<number>());
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  const choose = (index: number) => {
    if (multiSelect) {
      if (toggle && selections.has(index)) selections.delete(index);
      else selections.add(index);
      redraw();
    } else if (singleSelect) {
      setSelected(toggle && index === selected ? -1 : index);
    }
    callback(index);
  };
  useRowGuard(labels);
  const isNarrow = useIsNarrow(labels);
  const isLarge = useIsLargeText();
  const isGrid = props.areShort && !isLarge;
  const isCustom = (index: number) => customRows.length === 0 || customRows.includes(index);

  return (
    <View
      role={singleSelect ? 'radiogroup' : undefined}
      onKeyDown={moveFocus()}
      style={[styles.rows, isGrid && styles.grid]}
    >
      {labels.map((label, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: rows are identified by their index
        <Fragment key={index}>
          {customRowBuilder && isCustom(index) ? (
            customRowBuilder(index)
          ) : (
            <Row
              {...props}
              label={label}
              index={index}
              isNarrow={isNarrow}
              areShort={isGrid}
              isChosen={index === selected || selections.has(index)}
              onPress={() => choose(index)}
            />
          )}
        </Fragment>
      ))}
    </View>
  );
}

interface RowProps extends Omit<Props, 'labels'> {
  label: string;
  index: number;
  isNarrow: boolean;
  isChosen: boolean;
  onPress: () => void;
}

function Row({ label, index, isNarrow, isChosen, onPress, areShort, ...props }: RowProps) {
  const { rowHeight = areShort ? 48 : 70 } = props;
  const filling = isChosen && { backgroundColor: getColor(KEY, 'accent2'), borderColor: getColor(KEY, 'accent2') };
  // With large letters the end of a row moves below it, to leave room for long words.
  const isLarge = useIsLargeText();
  const role = props.multiSelect ? 'checkbox' : props.singleSelect ? 'radio' : 'button';
  return (
    <View style={[styles.row, isLarge && styles.stacked, areShort && styles.cell, { minHeight: rowHeight }, filling]}>
      <Touchable
        role={role}
        aria-checked={role === 'button' ? undefined : isChosen}
        label={label}
        onPress={onPress}
        style={[styles.choice, isNarrow && styles.narrow, areShort && styles.short]}
      >
        {role !== 'button' && !areShort && <ChoiceMarker isSelected={isChosen} allowMultiple={props.multiSelect} />}
        {role === 'button' && props.showChecks && (
          <View style={styles.check}>{isChosen && <Check color={getColor(KEY, 'color5')} size={28} />}</View>
        )}
        <Text
          style={[
            xlargeText,
            boldText,
            textStyleColor(KEY, isChosen ? 'color5' : 'color7'),
            !isNarrow && !areShort && styles.label,
          ]}
        >
          {label}
        </Text>
      </Touchable>
      <RowEnd {...props} label={label} index={index} color={getColor(KEY, isChosen ? 'color5' : 'color1')} />
    </View>
  );
}

function RowEnd({
  label,
  index,
  trailingBuilder,
  actionText,
  hideActionIndex = -1,
  callback,
  color,
}: Omit<RowProps, 'isNarrow' | 'isChosen' | 'onPress'> & { color: string }) {
  if (trailingBuilder) return trailingBuilder(index);
  if (!actionText || index === hideActionIndex) return null;
  return (
    <Touchable label={`${actionText} ${label}`} onPress={() => callback(index)} style={styles.action}>
      <Text style={[boldText, { color }]}>{actionText}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  rows: { gap: 10 },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  // Three cells and the gaps between them.
  cell: { width: '31%', flexGrow: 1, maxWidth: '32.5%', borderRadius: 24 },
  short: { justifyContent: 'center', borderRadius: 24 },
  row: {
    flexDirection: 'row',
    alignItems: 'stretch',
    borderWidth: 1,
    borderRadius: 14,
    borderColor: status.control.text,
  },
  stacked: { flexDirection: 'column', alignItems: 'flex-start' },
  choice: {
    alignSelf: 'stretch',
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15,
    paddingHorizontal: 15,
    paddingVertical: 10,
    borderRadius: 14,
  },
  narrow: { flexDirection: 'column', alignItems: 'flex-start', gap: 5 },
  check: { width: 30 },
  label: { flex: 1, minWidth: 0 },
  action: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 15 },
});

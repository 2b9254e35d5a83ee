import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ItemModel } from '../../core/models/ItemModel';
import { boldText, largeText, textStyleColor } from '../../core/style';
import { useRowGuard } from '../TapGuard';
import { Text } from '../Text';
import { listColumn } from '../theme/layout';
import { usePrefetchActions } from '../usePrefetch';
import { ListRow } from './ListRow';

interface Props {
  /**
   * An item without a description is a heading, unless it has a `widget`. An empty description leaves out the second
   * line.
   * If `action` is the page that an item opens, the page's code is prefetched.
   */
  items: readonly ItemModel[];
  /** Receives the index of the tapped row. Without it each item's own `callback` is called. */
  onPress?: (index: number) => void;
}

/** A menu: section headings and rows to tap. */
export function CustomPlainListWidget({ items, onPress }: Props) {
  useRowGuard(items.map(({ title }) => title));
  usePrefetchActions(items.map(({ action }) => action));
  const icons = items.flatMap(({ icon }) => icon ?? []);
  const sharesIcon = icons.length > 1 && new Set(icons).size === 1;
  return (
    <View>
      {items.map(({ title, description, icon, imageIconUrl, widget, callback }, index) => {
        // Two documents may have the same title.
        const key = `${index} ${title}`;
        if (widget) return <Fragment key={key}>{widget()}</Fragment>;
        return description === undefined ? (
          <Heading key={key} text={title} />
        ) : (
          <ListRow
            key={key}
            title={title}
            description={description}
            icon={icon}
            sharesIcon={sharesIcon}
            picture={imageIconUrl}
            onPress={onPress ? () => onPress(index) : callback}
          />
        );
      })}
    </View>
  );
}

const Heading = ({ text }: { text: string }) => (
  <Text
    heading={2}
    style={[largeText, boldText, textStyleColor('CustomPlainListWidget', 'color7'), listColumn, styles.heading]}
  >
    {text}
  </Text>
);

const styles = StyleSheet.create({ heading: { paddingHorizontal: 20, paddingTop: 30, paddingBottom: 10 } });

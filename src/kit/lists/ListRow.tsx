import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { boldText, colour, italicText, largeText, mediumText, xlargeText } from '../../core/style';
import { Picture } from '../drawings/Picture';
import { IconTile, SharedIcon } from '../icons/IconTile';
import { StatusTag } from '../StatusTag';
import { Text } from '../Text';
import { iconTile } from '../theme/layout';
import { RowChevron } from './RowChevron';
import { RowColumns } from './RowColumns';
import { RowFrame } from './RowFrame';

interface Props {
  title: string;
  /** The second line. */
  description?: string | null;
  /** One of `icons`. */
  icon?: number;
  /** All rows of the list have this icon. */
  sharesIcon?: boolean;
  /** A picture in place of the icon: an address, or the name of one of the app's own. */
  picture?: string;
  /** Any other view in their place. */
  start?: ReactNode;
  /** An amount, a number, a date. */
  value?: string;
  /** How it stands, in icon and word. */
  status?: ComponentProps<typeof StatusTag>;
  /** Further lines under these. */
  children?: ReactNode;
  /** A button, on a row that does not open anything itself. */
  end?: ReactNode;
  /** What a tap opens, in words, where the arrow alone would not tell. */
  wayOn?: string;
  onPress?: () => void;
}

/** The row of nearly every list. What it shows is also what a screen reader says. */
export function ListRow({
  title,
  description,
  icon,
  sharesIcon,
  picture,
  value,
  status,
  children,
  wayOn,
  onPress,
  ...ends
}: Props) {
  const way = wayOn && <Text style={[mediumText, boldText, { color: colour('main') }]}>{wayOn}</Text>;
  // Beside many lines it would take the room of them all.
  const isLong = children !== undefined;
  const {
    start = picture ? (
      <Picture name={picture} size={iconTile.width} style={iconTile} />
    ) : (
      icon && (sharesIcon ? <SharedIcon icon={icon} /> : <IconTile icon={icon} />)
    ),
    end = !isLong && way,
  } = ends;
  return (
    <RowFrame onPress={onPress}>
      <RowColumns
        start={start}
        lines={
          <>
            <Text style={[xlargeText, boldText]}>{title}</Text>
            {description ? <Text style={italicText()}>{description}</Text> : null}
            {status && <StatusTag isPlain {...status} />}
            {children}
            {isLong && way}
          </>
        }
        end={value === undefined ? end : <Text style={[largeText, boldText, styles.value]}>{value}</Text>}
        mark={onPress && !wayOn && <RowChevron />}
        atTop={isLong}
      />
    </RowFrame>
  );
}

const styles = StyleSheet.create({ value: { fontVariant: ['tabular-nums'] } });

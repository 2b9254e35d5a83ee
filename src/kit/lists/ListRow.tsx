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
  /** Replaces the icon: a URL, or the name of one of the app's own pictures. */
  picture?: string;
  /** Replaces both with any other view. */
  start?: ReactNode;
  /** An amount, a number, a date. */
  value?: string;
  /** A status, as an icon and a word. */
  status?: ComponentProps<typeof StatusTag>;
  /** More lines below these. */
  children?: ReactNode;
  /** A button, for a row that can't be tapped itself. */
  end?: ReactNode;
  /** Says what a tap opens, if the arrow alone would not tell. */
  wayOn?: string;
  onPress?: () => void;
}

/** The standard row of a list. Screen readers read the texts that it shows. */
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
  // Beside many lines it would make all of them narrower, so it goes below.
  const isLong = children !== undefined;
  const {
    start = picture ? (
      <Picture name={picture} size={iconTile.width} style={iconTile} />
    ) : (
      icon && (sharesIcon ? <SharedIcon icon={icon} /> : <IconTile icon={icon} />)
    ),
    end = !isLong && way,
  } = ends;
  const hasValue = value !== undefined;
  const more = (
    <>
      {description ? <Text style={italicText()}>{description}</Text> : null}
      {status && <StatusTag isPlain {...status} />}
      {children}
      {isLong && way}
    </>
  );
  return (
    <RowFrame onPress={onPress}>
      <RowColumns
        start={start}
        lines={
          <>
            <Text style={[xlargeText, boldText]}>{title}</Text>
            {!hasValue && more}
          </>
        }
        end={hasValue ? <Text style={[largeText, boldText, styles.value]}>{value}</Text> : end}
        after={hasValue && more}
        mark={onPress && !wayOn && <RowChevron />}
        atTop={isLong}
      />
    </RowFrame>
  );
}

const styles = StyleSheet.create({ value: { fontVariant: ['tabular-nums'] } });

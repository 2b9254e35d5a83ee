import { Text as NativeText, type StyleProp, StyleSheet, type TextProps, type TextStyle } from 'react-native';
import { drawnScale, textScale } from '../core/platform/textScale';
import { colour, mediumText } from '../core/style';
import { LiveText } from './LiveText';
import { breakEmails, joinValues } from './lineBreaks';
import { PageTitle } from './PageTitle';
import { fontOf } from './theme/fonts';

interface Props extends Omit<TextProps, 'style' | 'role'> {
  /** A text inside another one inherits nothing: it needs its whole style. */
  style?: StyleProp<TextStyle>;
  /** 1 is the title of the page, 2 that of a section. */
  heading?: 1 | 2;
}

const lineHeights: Readonly<Record<number, number>> = { 13: 19, 15: 21, 17: 23, 22: 28, 30: 36, 62: 62 };

/** Headings are large already. At twice the size, long words would not fit on a small phone. */
const mostEnlargedOf = (size: number): number | undefined => (size < 22 ? undefined : size < 30 ? 1.75 : 1.5);

/** The final style, with the app's font. */
export function drawn(style: StyleProp<TextStyle>, mostEnlarged?: number | null): TextStyle {
  const { fontSize = 0, lineHeight, fontWeight, ...rest }: TextStyle = { ...mediumText, ...StyleSheet.flatten(style) };
  const scale = Math.min(drawnScale, mostEnlarged ?? mostEnlargedOf(fontSize) ?? drawnScale);
  return {
    color: colour('ink'),
    fontFamily: fontOf(fontWeight),
    fontSize: fontSize * scale,
    lineHeight: (lineHeight ?? lineHeights[fontSize] ?? Math.round(fontSize * 1.35)) * scale,
    ...rest,
  };
}

/** Use this in place of React Native's `Text`. */
export function Text({ style, heading, children, ...props }: Props) {
  const Element = heading === 1 ? PageTitle : props['aria-live'] ? LiveText : NativeText;
  const look = drawn(style, props.maxFontSizeMultiplier);
  // What is copied must not contain the breaks.
  const breakLines = (text: string) => (props.selectable ? text : breakEmails(text, textScale()));
  return (
    <Element
      {...props}
      {...(heading && { role: 'heading', 'aria-level': heading })}
      maxFontSizeMultiplier={props.maxFontSizeMultiplier ?? mostEnlargedOf(look.fontSize ?? 0)}
      style={look}
    >
      {typeof children === 'string' ? breakLines(joinValues(children)) : children}
    </Element>
  );
}

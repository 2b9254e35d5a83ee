import { Text, type TextProps } from 'react-native';
import { useAnnouncement } from './useAnnouncement';

/** A text with `aria-live`: a screen reader says it when it comes, and again when it changes. */
export const LiveText = ({ 'aria-live': _, ...props }: TextProps) => (
  <Text {...props} {...useAnnouncement(props.children)} />
);

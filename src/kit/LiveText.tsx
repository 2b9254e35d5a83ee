import { Text, type TextProps } from 'react-native';
import { useAnnouncement } from './useAnnouncement';

/** A text with `aria-live`: a screen reader announces it when it appears and when it changes. */
export const LiveText = ({ 'aria-live': _, ...props }: TextProps) => (
  <Text {...props} {...useAnnouncement(props.children)} />
);

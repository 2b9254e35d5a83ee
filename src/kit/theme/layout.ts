import type { ViewStyle } from 'react-native';
import { Constants } from '../../core/Constants';

/** The centred column for all content on wide screens. */
export const column: ViewStyle = { width: '100%', maxWidth: 800, alignSelf: 'center' };

const LIST = 640;

/** For rows and running text, which are hard to read in longer lines. */
export const listColumn: ViewStyle = { width: '100%', maxWidth: LIST, alignSelf: 'center' };

/** Where that column begins in a window of this width. */
export const listStart = (width: number): number => Math.max(width - LIST, 0) / 2;

/** For forms. A field need not be wider than what is typed into it. */
export const formColumn: ViewStyle = { ...listColumn, maxWidth: 480 };

/** The width of a round picture, as a share of a phone's width. On a wide screen it stays the same. */
export const roundWidth = (share: number): number => (Constants.maxWidth > 600 ? 94 : Constants.maxWidth * share);

/** The icon or picture at the start of a row. */
export const iconTile = { width: 46, height: 46, borderRadius: 13 };

export const fill: ViewStyle = { flex: 1 };
export const centred: ViewStyle = { flex: 1, alignItems: 'center', justifyContent: 'center' };

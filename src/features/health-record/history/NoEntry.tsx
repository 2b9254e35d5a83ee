import { italicText } from '../../../core/style';
import { Text } from '../../../kit/Text';

/** Shown for an entry whose type or status the app does not know. */
export const NoEntry = () => <Text style={italicText()}>This entry cannot be shown</Text>;

import { italicText } from '../../../core/style';
import { Text } from '../../../kit/Text';

/** Stands in the place of an entry of a kind that the app does not know. */
export const NoEntry = () => <Text style={italicText()}>This entry cannot be shown</Text>;

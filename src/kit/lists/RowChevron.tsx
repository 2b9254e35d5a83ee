import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { getColor } from '../../core/style';

/** At the end of a row: there is more behind it. */
export const RowChevron = () => <ChevronRight color={getColor('App', 'color8')} size={20} />;

import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { colour } from '../../core/style';

/** At the end of a row: there is more behind it. */
export const RowChevron = () => <ChevronRight color={colour('hint')} size={20} />;

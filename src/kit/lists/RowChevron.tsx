import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { colour } from '../../core/style';

/** Shown at the end of a row that opens something. */
export const RowChevron = () => <ChevronRight color={colour('hint')} size={20} />;

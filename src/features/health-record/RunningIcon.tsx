import type { LucideProps } from 'lucide-react-native';
import LoaderCircle from 'lucide-react-native/icons/loader-circle';
import { Turning } from '../../kit/drawings/Turning';

/** Stands on a button as long as what it began goes on. */
export const RunningIcon = (icon: LucideProps) => (
  <Turning>
    <LoaderCircle {...icon} />
  </Turning>
);

import type { LucideProps } from 'lucide-react-native';
import LoaderCircle from 'lucide-react-native/icons/loader-circle';
import { Turning } from '../../kit/drawings/Turning';

/** The spinner of a busy button. */
export const RunningIcon = (icon: LucideProps) => (
  <Turning>
    <LoaderCircle {...icon} />
  </Turning>
);

import type { LucideProps } from 'lucide-react-native';
import LoaderCircle from 'lucide-react-native/icons/loader-circle';
import { Rotating } from '../../kit/drawings/Rotating';

/** The spinner of a busy button. */
export const RunningIcon = (icon: LucideProps) => (
  <Rotating>
    <LoaderCircle {...icon} />
  </Rotating>
);

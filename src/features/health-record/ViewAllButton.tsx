import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { View } from 'react-native';
import { LinkButton } from '../../kit/buttons/LinkButton';

interface Props {
  text?: string;
  /** What a screen reader says behind the text: there are several of these on a page. */
  of: string;
  onPress: () => void;
}

/** Leads from the newest entries to all of them. */
export const ViewAllButton = ({ text = 'View all', of, onPress }: Props) => (
  <View style={{ alignItems: 'flex-start' }}>
    <LinkButton label={text} spoken={`${text}, ${of}`} icon={ChevronRight} onPress={onPress} />
  </View>
);

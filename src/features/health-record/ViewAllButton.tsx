import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { View } from 'react-native';
import { LinkButton } from '../../kit/buttons/LinkButton';

interface Props {
  text?: string;
  /** Added to the text for screen readers, because a page has several of these buttons. */
  of: string;
  onPress: () => void;
}

export const ViewAllButton = ({ text = 'View all', of, onPress }: Props) => (
  <View style={{ alignItems: 'flex-start' }}>
    <LinkButton label={text} spoken={`${text}, ${of}`} icon={ChevronRight} onPress={onPress} />
  </View>
);

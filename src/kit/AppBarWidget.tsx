import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import { createContext, type ReactElement, type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { usePage } from '../core/Nav';
import { slots } from '../core/slots';
import { boldText, getColor, textStyleColor, xlargeText } from '../core/style';
import { getString, Variables } from '../core/Variables';
import { IconButton } from './IconButton';
import { Text } from './Text';
import { column } from './theme/layout';
import { BackContext } from './useBack';
import { useHasPageBeneath } from './useHasPageBeneath';
import { useIsLarge } from './useIsLarge';
import { useSize } from './useSize';

interface Props {
  /** A text is the title of the page, its first heading; any other view stands in its place. */
  title?: string | ReactElement;
  /** At the end, before the help icon: icon buttons, or one `WhiteOutlineButton` that is `onBar`. */
  actions?: ReactNode;
  leading?: ReactElement;
  /** Whether the bar brings its own arrow back when there is no `leading`. */
  automaticallyImplyLeading?: boolean;
  showHelpButton?: boolean;
  backgroundColor?: string;
  /** A view under the bar, such as tabs. */
  bottom?: ReactNode;
}

/** What the bars of a home show where its pages leave the place free: these have nothing beneath them to go back to. */
export const HomeBarContext = createContext<Pick<Props, 'title' | 'actions' | 'leading'>>({});

/** The one app bar of the app. */
export function AppBarWidget({
  title: ownTitle,
  actions,
  leading,
  automaticallyImplyLeading = true,
  showHelpButton = true,
  backgroundColor = getColor('appBarWidget', 'color1'),
  bottom,
}: Props) {
  const { tapped, close } = usePage();
  const home = useContext(HomeBarContext);
  const { back } = useContext(BackContext);
  const hasPageBeneath = useHasPageBeneath();
  const title = ownTitle || tapped || home.title;
  const white = getColor('appBarWidget', 'color5');
  const goesBack = automaticallyImplyLeading && (back || hasPageBeneath);
  const wayBack = goesBack && (
    <IconButton icon={ChevronLeft} label={getString().back} color={white} onPress={back ?? (() => close())} />
  );
  // On a home it stays, whichever of its pages shows. The support chat depends on the edition's configuration.
  const offersHelp = (showHelpButton || home.leading) && Variables.config;
  return (
    <View role="banner">
      <View style={{ backgroundColor, paddingTop: useSafeAreaInsets().top }}>
        <View style={[column, styles.bar]}>
          <End>{leading ?? (wayBack || home.leading)}</End>
          <View style={styles.title}>{typeof title === 'string' ? <Title text={title} /> : title}</View>
          <End isTrailing>
            {actions ?? home.actions}
            {offersHelp && (
              <IconButton
                icon={CircleQuestionMark}
                label={getString().support}
                color={white}
                onPress={slots.openSupport}
              />
            )}
          </End>
        </View>
      </View>
      {bottom}
    </View>
  );
}

/** Both ends take the same width, so that the title stands in the middle; a long one takes what they can spare. */
function End({ isTrailing, children }: { isTrailing?: boolean; children: ReactNode }) {
  const [{ width }, sized] = useSize();
  return (
    <View style={[styles.end, isTrailing && styles.trailing, { minWidth: Math.max(width, 48) }]}>
      <View {...sized} style={styles.buttons}>
        {children}
      </View>
    </View>
  );
}

/** Large letters get a second line before anything is cut off. */
const Title = ({ text }: { text: string }) => (
  <Text
    heading={1}
    numberOfLines={useIsLarge() ? 2 : 1}
    maxFontSizeMultiplier={1.3}
    style={[xlargeText, boldText, textStyleColor('appBarWidget', 'color5'), styles.centred]}
  >
    {text}
  </Text>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingHorizontal: 5 },
  end: { flexGrow: 1, flexBasis: 0, alignItems: 'flex-start' },
  trailing: { alignItems: 'flex-end' },
  buttons: { flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1, paddingHorizontal: 5 },
  centred: { textAlign: 'center' },
});

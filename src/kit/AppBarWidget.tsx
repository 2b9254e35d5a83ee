import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import { createContext, type ReactElement, type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { injected } from '../core/injected';
import { usePage } from '../core/Nav';
import { boldText, getColor, textStyleColor, xlargeText } from '../core/style';
import { goBack } from '../core/tapOnItsWay';
import { getString, Variables } from '../core/Variables';
import { IconButton } from './IconButton';
import { Text } from './Text';
import { column } from './theme/layout';
import { BackContext } from './useBack';
import { useHasPageBeneath } from './useHasPageBeneath';
import { useSize } from './useSize';

interface Props {
  /** A string is the title of the page, its first heading. Any other element replaces the title. */
  title?: string | ReactElement;
  /** Shown before the help icon: icon buttons, or one `WhiteOutlineButton` with `onBar`. */
  actions?: ReactNode;
  leading?: ReactElement;
  /** Whether the bar has a back button if there is no `leading`. */
  automaticallyImplyLeading?: boolean;
  showHelpButton?: boolean;
  backgroundColor?: string;
  /** A view under the bar, such as tabs. */
  bottom?: ReactNode;
}

/** The defaults for the app bar of a home page, which has no page beneath it to go back to. */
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
    <IconButton icon={ChevronLeft} label={getString().back} color={white} onPress={() => goBack(back ?? close)} />
  );
  // The home always offers help. The support chat depends on the edition's configuration.
  const offersHelp = (showHelpButton || home.leading) && Variables.config;
  const ownActions = actions ?? home.actions;
  return (
    <View role="banner">
      <View style={{ backgroundColor, paddingTop: useSafeAreaInsets().top }}>
        <View style={[column, styles.bar]}>
          <End>{leading ?? (wayBack || home.leading)}</End>
          <View style={styles.title}>
            {typeof title === 'string' ? <Title text={title} isCramped={Boolean(ownActions)} /> : title}
          </View>
          <End isTrailing>
            {ownActions}
            {offersHelp && (
              <IconButton
                icon={CircleQuestionMark}
                label={getString().support}
                color={white}
                onPress={injected.openSupport}
              />
            )}
          </End>
        </View>
      </View>
      {bottom}
    </View>
  );
}

/** Both ends have the same width, so that the title is centred. A long title takes the space that they don't need. */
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

/**
 * On a narrow phone it may take a second line before it is cut off: the bar has room for two. Beside actions it isn't
 * enlarged, since even a short word would break.
 */
const Title = ({ text, isCramped }: { text: string; isCramped: boolean }) => (
  <Text
    heading={1}
    numberOfLines={2}
    maxFontSizeMultiplier={isCramped ? 1 : 1.3}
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
  title: { flexShrink: 1, paddingVertical: 4 },
  centred: { textAlign: 'center' },
});

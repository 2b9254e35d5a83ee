import {
  createContext,
  type ReactElement,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import {
  type HostInstance,
  KeyboardAvoidingView,
  Platform,
  ScrollView,
  type ScrollViewInstance,
  type ScrollViewProps,
  StyleSheet,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colour } from '../core/style';
import { OldContentBand } from './loading/OldContent';
import { PhoneBar } from './PhoneBar';
import { isDark } from './theme/colour';
import { column, fill, formColumn, listColumn } from './theme/layout';
import { BackContext } from './useBack';
import { useToTop } from './useToTop';

interface Props {
  children?: ReactNode;
  /** An `AppBarWidget`. */
  appBar?: ReactElement;
  /** A block from edge to edge that joins the app bar and scrolls along, such as the branding. */
  band?: ReactNode;
  /** Stays at the foot: the one button that ends the page. */
  pinned?: ReactNode;
  background?: string;
  /** False: the children fill the page and scroll by themselves, as a long list or a web page does. */
  scrolls?: boolean;
  /** No space at the sides, for rows that bring their own. */
  flush?: boolean;
  /** On a wide screen too the children run from edge to edge, and keep the column themselves. */
  isWide?: boolean;
  /** On a wide screen a form is no wider than what is typed into it. */
  isForm?: boolean;
  /** May hold nothing to tap: the keyboard scrolls the page itself. */
  isRead?: boolean;
  /** The children stand in the middle of the page. */
  centred?: boolean;
}

type Reveal = (view: HostInstance | null) => void;
const RevealContext = createContext<Reveal>(() => {});

/** Scrolls the page until a view can be seen, such as the first field with a mistake. */
export const useReveal = (): Reveal => useContext(RevealContext);

const OverflowContext = createContext<(isLonger: boolean) => void>(() => {});

/** For what scrolls within a page: tells it whether there is more than it has room for. */
export function useOverflow(): Required<Pick<ScrollViewProps, 'onLayout' | 'onContentSizeChange'>> {
  const tell = useContext(OverflowContext);
  const heights = useRef({ room: 0, content: 0 });
  useEffect(() => () => tell(false), [tell]);
  const compare = (changed: Partial<typeof heights.current>) => {
    Object.assign(heights.current, changed);
    tell(heights.current.content > heights.current.room + 1);
  };
  return {
    onLayout: ({ nativeEvent }) => compare({ room: nativeEvent.layout.height }),
    onContentSizeChange: (_width, content) => compare({ content }),
  };
}

const SiteContext = createContext<(hasSite: boolean) => void>(() => {});

/** Tells the page that it holds a web site. On an iPhone that makes room for the keyboard by itself. */
export function useSiteOnPage(): void {
  const tell = useContext(SiteContext);
  useEffect(() => {
    tell(true);
    return () => tell(false);
  }, [tell]);
}

/** The frame of every page: background, safe areas, keyboard, the column that content keeps. */
export function Page({
  children,
  appBar,
  band,
  pinned,
  background = colour('page'),
  scrolls = true,
  flush,
  isWide,
  isForm,
  isRead,
  centred,
}: Props) {
  const insets = useSafeAreaInsets();
  const [back, setBack] = useState<() => void>();
  const wayBack = useMemo(() => ({ back, setBack }), [back]);
  const width = isForm ? formColumn : scrolls ? listColumn : column;
  const [isLonger, setLonger] = useState(false);
  const [hasSite, setSite] = useState(false);
  const makesRoom = !hasSite || Boolean(pinned) || Platform.OS === 'android';
  const body = [!isWide && width, styles.body, !flush && styles.edges, centred && styles.centred];
  return (
    <BackContext value={wayBack}>
      <View style={[fill, { backgroundColor: background }]}>
        <PhoneBar isOnDark={Boolean(appBar || band) || isDark(background)} />
        {appBar}
        <KeyboardAvoidingView role="main" behavior="padding" enabled={makesRoom} style={fill}>
          <View style={[fill, !appBar && !band && { paddingTop: insets.top }]}>
            <SiteContext value={setSite}>
              <OverflowContext value={setLonger}>
                {scrolls ? (
                  <Scroller tabIndex={isRead && isLonger ? 0 : undefined}>
                    {band}
                    <View style={[body, styles.breathing, !pinned && { paddingBottom: insets.bottom + 20 }]}>
                      {children}
                    </View>
                  </Scroller>
                ) : (
                  <>
                    {band}
                    <View style={[body, !pinned && { paddingBottom: insets.bottom }]}>{children}</View>
                  </>
                )}
              </OverflowContext>
            </SiteContext>
          </View>
          <OldContentBand isLast={!pinned} />
          {pinned && (
            // A site scrolls by itself, and does not tell.
            <Pinned isForm={isForm} hasLine={isLonger || hasSite}>
              {pinned}
            </Pinned>
          )}
        </KeyboardAvoidingView>
      </View>
    </BackContext>
  );
}

interface PinnedProps extends Pick<Props, 'children' | 'isForm'> {
  /** Parts it from what scrolls on beneath it. */
  hasLine: boolean;
}

function Pinned({ children, isForm, hasLine }: PinnedProps) {
  const paddingBottom = Math.max(useSafeAreaInsets().bottom, 30);
  return (
    <View style={[styles.line, { borderColor: hasLine ? colour('line') : 'transparent' }]}>
      <View style={[isForm ? formColumn : listColumn, styles.pinned, { paddingBottom }]}>{children}</View>
    </View>
  );
}

function Scroller({ children, tabIndex }: Pick<ScrollViewProps, 'children' | 'tabIndex'>) {
  const scroller = useRef<ScrollViewInstance>(null);
  const reveal = useCallback<Reveal>((view) => {
    const content = scroller.current?.getInnerViewRef();
    if (content) view?.measureLayout(content, (_left, top) => scroller.current?.scrollTo({ y: top - 20 }));
  }, []);
  useToTop(() => scroller.current?.scrollTo({ y: 0 }));
  return (
    <RevealContext value={reveal}>
      <ScrollView
        ref={scroller}
        tabIndex={tabIndex}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        {...useOverflow()}
      >
        {children}
      </ScrollView>
    </RevealContext>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  body: { flexGrow: 1, flexShrink: 1 },
  breathing: { flexShrink: 0, paddingVertical: 20 },
  edges: { paddingHorizontal: 20 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  pinned: { gap: 10, paddingHorizontal: 20, paddingTop: 15 },
  line: { borderTopWidth: 1 },
});

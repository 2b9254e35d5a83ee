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
import { StaleContentBanner } from './loading/StaleContent';
import { StatusBar } from './StatusBar';
import { isDark } from './theme/colour';
import { column, fill, formColumn, listColumn } from './theme/layout';
import { BackContext } from './useBack';
import { useScrollToTop } from './useScrollToTop';

interface Props {
  children?: ReactNode;
  /** An `AppBarWidget`. */
  appBar?: ReactElement;
  /** A full-width block below the app bar that scrolls with the content, such as the branding. */
  band?: ReactNode;
  /** Stays at the foot while the content scrolls: the main button. */
  pinned?: ReactNode;
  background?: string;
  /** False when the children scroll by themselves, as a long list or a web page does. */
  scrolls?: boolean;
  /** No padding at the sides, for rows that have their own. */
  flush?: boolean;
  /** The children may use the whole width of a wide screen. They limit their own column. */
  isWide?: boolean;
  /** Narrows the column on a wide screen to the width of a form. */
  isForm?: boolean;
  /** For plain text without buttons: the page itself takes the focus, so that the keyboard can scroll it. */
  isRead?: boolean;
  centred?: boolean;
}

type Reveal = (view: HostInstance | null) => void;
const RevealContext = createContext<Reveal>(() => {});

/** Returns a function that scrolls the page to a view, such as the first field with a mistake. */
export const useScrollIntoView = (): Reveal => useContext(RevealContext);

const OverflowContext = createContext<(isLonger: boolean) => void>(() => {});

/** For a scroll view within a page: tells the page whether the content overflows. */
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

/** Tells the page that it holds a web view. On an iPhone a web view avoids the keyboard by itself. */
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
        <StatusBar isOnDark={Boolean(appBar || band) || isDark(background)} />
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
          <StaleContentBanner isLast={!pinned} />
          {pinned && (
            // A web view doesn't report whether its content overflows.
            <Pinned isForm={isForm} hasLine={isLonger || hasSite}>
              {pinned}
            </Pinned>
          )}
        </KeyboardAvoidingView>
      </View>
    </BackContext>
  );
}

/** Whether the home's tab bar stands below the page. */
export const AboveTabsContext = createContext(false);

interface PinnedProps extends Pick<Props, 'children' | 'isForm'> {
  /** Separates it from the content that scrolls beneath it. */
  hasLine: boolean;
}

function Pinned({ children, isForm, hasLine }: PinnedProps) {
  const paddingBottom = Math.max(useSafeAreaInsets().bottom, useContext(AboveTabsContext) ? 15 : 30);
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
  useScrollToTop(() => scroller.current?.scrollTo({ y: 0 }));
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

import { type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react';
import { FlatList, type FlatListInstance, StyleSheet, View } from 'react-native';
import { Constants } from '../../core/Constants';
import { DateRange, localDay, today } from '../../core/days';
import type { FormEntry } from '../../core/models/FormEntry';
import { usePage } from '../../core/Nav';
import { useObserver } from '../../core/Observer';
import { useTextScale } from '../../core/platform/textScale';
import { getColor } from '../../core/style';
import { matchesSearch, toSentenceCase } from '../../core/utils';
import { getString } from '../../core/Variables';
import { CustomForm } from '../../forms/CustomForm';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LinkButton } from '../../kit/buttons/LinkButton';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { LoadState } from '../../kit/Load';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { SkeletonRows } from '../../kit/loading/SkeletonRows';
import { useStaleContent } from '../../kit/loading/StaleContent';
import { Page, useOverflow } from '../../kit/Page';
import { EmptySection } from '../../kit/prompts/EmptySection';
import { SimpleLoadingWidget } from '../../kit/prompts/SimpleLoadingWidget';
import { StatusTag } from '../../kit/StatusTag';
import { useRowGuard } from '../../kit/TapGuard';
import { listColumn } from '../../kit/theme/layout';
import { useIsLargeText } from '../../kit/useIsLargeText';
import { SMALL_PHONE, useIsShortScreen } from '../../kit/useIsShortScreen';
import { useScrollToTop } from '../../kit/useScrollToTop';
import { HealthStoryBloc } from './HealthStoryBloc';
import { PeriodChip } from './PeriodChip';
import { Story } from './Story';
import type { StoryItem } from './StoryItem';
import { useStories } from './useStories';

interface Props {
  /** The keys of the sources. Empty means all. */
  types?: readonly string[];
  /** The button below the list. */
  actionLabel?: string;
  callback?: () => void;
  /** Buttons on the app bar. */
  headers?: ReactNode;
  showFilter?: boolean;
  showDateRange?: boolean;
  /** Replaces the page's own app bar. */
  appBar?: ReactElement;
  /** For use inside another page that has an app bar. */
  hideAppBar?: boolean;
  /** For callers that reload the stories or show a spinner themselves. */
  bloc?: HealthStoryBloc;
}

const emptyMessages = new Map([
  ['claims', 'No claims found'],
  ['authorisations', 'No authorisations found'],
  ['notifications', 'No notifications'],
  ['consultations', 'No consultations found'],
  ['questionnaires', 'No questionnaires found'],
  ['health record', 'No records yet'],
]);

const lastMonths = (): DateRange => DateRange.order(localDay(new Date(Date.now() - 3 * Constants.month)), today());

/** A timeline of all sources, or of the chosen ones. */
export function HealthStoryPage(props: Props) {
  const { close, args } = usePage();
  const types = args.filter ? [args.filter] : (props.types ?? []);
  const [ownBloc] = useState(() => new HealthStoryBloc());
  const { bloc = ownBloc, headers, hideAppBar, actionLabel, callback } = props;
  useEffect(() => bloc.task.cancel, [bloc]);
  const told = useStories(bloc, types);
  const { isLoading, stories, loaders } = told;
  const title = toSentenceCase((types.length === 1 && types[0]) || 'HealthStory');
  const {
    appBar = (
      <AppBarWidget
        title={title}
        actions={headers}
        showHelpButton={false}
        backgroundColor={getColor('HealthStoryPage', 'color1')}
      />
    ),
  } = props;
  return (
    <LoadingPage task={bloc.task} cancellable popOnCancel>
      <Page
        flush
        scrolls={false}
        appBar={hideAppBar ? undefined : appBar}
        pinned={actionLabel && !isLoading && <WideButtonPrimarySolid label={actionLabel} onPress={callback} />}
      >
        {loaders}
        <Timeline {...props} {...told} bloc={bloc} emptyMessage={emptyMessages.get((props.types ?? types)[0] ?? '')} />
        {isLoading && stories.length === 0 && <SkeletonRows onCancel={hideAppBar ? undefined : () => close()} />}
      </Page>
    </LoadingPage>
  );
}

interface TimelineProps extends Pick<Props, 'showFilter' | 'showDateRange'>, ReturnType<typeof useStories> {
  bloc: HealthStoryBloc;
  emptyMessage?: string;
}

function Timeline({ bloc, showFilter, showDateRange, emptyMessage = '', ...told }: TimelineProps) {
  const { isLoading, stories, failed } = told;
  const period = useObserver(bloc.period);
  // A link may lead to a single story.
  const [wanted, setWanted] = useState(usePage().args.search ?? '');

  const found = stories.filter(({ title, subtitle2, keyword, items = [] }) =>
    matchesSearch(wanted.trim(), title, subtitle2, keyword, ...items.map((item) => item.title)),
  );
  // A reload may bring a new story above the one that she taps.
  useRowGuard(found.map(({ title, timestamp }) => `${timestamp} ${title}`));
  const [{ trouble } = { trouble: null }] = failed;
  const isPartial = trouble !== null && stories.length > 0 && !isLoading;
  const retry = () => {
    for (const { tryAgain } of failed) tryAgain();
  };
  useStaleContent(isPartial && trouble === 'signed out' ? trouble : null, retry);
  const list = useRef<FlatListInstance>(null);
  // A small phone shows two claims only if the controls above them share a line. In a browser the keyboard shortens the
  // screen too: nothing may move then.
  const [isSmall] = useState(useIsShortScreen(SMALL_PHONE));
  const isBeside = !useIsLargeText() && isSmall;
  const scale = useTextScale();
  useScrollToTop(() => list.current?.scrollToOffset({ offset: 0 }));
  return (
    <FlatList
      ref={list}
      data={found}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item }) => <Story story={item} bloc={bloc} />}
      // One screen of stories first, then two screens above and below the visible one.
      initialNumToRender={6}
      windowSize={5}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.list}
      {...useOverflow()}
      ListHeaderComponent={
        showDateRange || showFilter || isPartial ? (
          <View style={[listColumn, styles.head]}>
            {(showDateRange || showFilter) && (
              <View style={isBeside ? styles.beside : styles.stacked}>
                {showDateRange && (
                  <View style={isBeside && [styles.part, { flexBasis: 160 * scale }]}>
                    <PeriodChip period={period ?? lastMonths()} onChange={(chosen) => bloc.period.setValue(chosen)} />
                  </View>
                )}
                {showFilter && stories.length > 0 && (
                  <View style={isBeside && [styles.part, { flexBasis: 140 * scale }]}>
                    <Filter stories={stories} wanted={wanted} onChange={setWanted} hidesLabel={isBeside} />
                  </View>
                )}
              </View>
            )}
            {isPartial && <NotLoaded sources={failed.map(({ key }) => key)} onRetry={retry} />}
          </View>
        ) : undefined
      }
      // Some sources have answered, others are still loading.
      ListFooterComponent={
        isLoading && stories.length > 0 ? (
          <View style={styles.more}>
            <SimpleLoadingWidget text={getString().loading} />
          </View>
        ) : undefined
      }
      ListEmptyComponent={
        isLoading ? undefined : trouble && stories.length === 0 ? (
          <LoadState state={trouble} onRetry={retry} />
        ) : (
          <EmptySection message={emptyMessage} />
        )
      }
    />
  );
}

const NotLoaded = ({ sources, onRetry }: { sources: readonly string[]; onRetry: () => void }) => (
  <View>
    <StatusTag kind="warning" label={`Not loaded: ${sources.join(', ')}`} />
    <LinkButton label={getString().tryAgain} onPress={onRetry} />
  </View>
);

interface FilterProps {
  stories: readonly StoryItem[];
  /** The current filter. It stays when the period changes. */
  wanted: string;
  onChange: (wanted: string) => void;
  hidesLabel: boolean;
}

/** A search field. Its hint is the title of one of the stories. */
function Filter({ stories, wanted, onChange, hidesLabel }: FilterProps) {
  const [fields] = useState((): FormEntry[] => {
    const suggestion = toSentenceCase(stories[Math.floor(Math.random() * stories.length)]?.title ?? '');
    return [
      {
        label: 'Filter',
        hidesLabel,
        name: 'facilityName',
        // Beside the dates there is no room for more.
        hint: hidesLabel ? 'Filter' : `Try search "${suggestion}"`,
        type: 'surname',
        textCapitalization: 'none',
      },
    ];
  });
  return (
    <CustomForm
      fields={fields}
      initialValues={{ facilityName: wanted }}
      fieldSpacing={0}
      validationEnabled={false}
      callback={() => {}}
      onDataChanged={({ facilityName = '' }) => onChange(facilityName)}
    />
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingTop: 20 },
  head: { gap: 15, paddingHorizontal: 20, paddingBottom: 20 },
  stacked: { gap: 15 },
  beside: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  // Each has a line of its own on a narrow phone.
  part: { flexGrow: 1, flexShrink: 1 },
  more: { height: 64 },
});

import { type ComponentProps, type ComponentType, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { HistoryEntries } from '../../../clients/health-record/history';
import type { DateRange } from '../../../core/days';
import { matchesSearch } from '../../../core/utils';
import { type Loaded, useLoaded } from '../../../kit/Load';
import { RowList } from '../../../kit/lists/RowList';
import { EmptySection } from '../../../kit/prompts/EmptySection';
import { listColumn } from '../../../kit/theme/layout';
import { ResultState } from '../ResultState';
import { SectionTitle } from '../SectionTitle';
import { HistoryFilter } from './HistoryFilter';
import { LoadDropdowns } from './LoadDropdowns';
import { lastYear } from './periods';
import { DetailsHeight } from './RecordDropdown';

interface Words {
  /** Nothing was ever added. */
  never?: string;
  /** This period has no entries. */
  none: string;
  /** Loading failed. */
  failure: string;
}

interface Props<T> extends Omit<ComponentProps<typeof SectionTitle>, 'subtitle'> {
  load: (period: DateRange, signal: AbortSignal) => Promise<HistoryEntries<T>>;
  row: ComponentType<T>;
  /** The text that the search looks in. */
  nameOf: (entry: T) => string | null;
  words: Words;
}

/** All entries of one kind in a period, with a search. */
export function RecordHistory<T extends object>({ load, row: Row, nameOf, words, ...title }: Props<T>) {
  const [period, setPeriod] = useState(() => lastYear);
  const [wanted, setWanted] = useState('');
  const [history, reload] = useLoaded(load, period());
  const choose = (next: () => DateRange) => {
    setPeriod(() => next);
    reload();
  };
  const search = (text: string) => {
    setWanted(text);
    if (text === '') reload();
  };
  // Memoised, because a scrolling list asks for the same rows again and again.
  const rows = useMemo(() => entriesIn(history).map((entry) => rowOf(Row, entry)), [history, Row]);
  const found = rows.filter(({ entry }) => matchesSearch(wanted, nameOf(entry)));
  return (
    <RowList
      items={found}
      keyOf={({ key }) => key}
      header={
        <View style={[listColumn, styles.head]}>
          <SectionTitle {...title} />
          <HistoryFilter onPeriod={choose} onSearch={search} />
        </View>
      }
      nothing={
        <View style={[listColumn, styles.row]}>
          <NoEntries history={history} wanted={wanted} words={words} onRetry={reload} />
        </View>
      }
      row={({ row }) => row}
    />
  );
}

const entriesIn = <T extends object>(history: Loaded<HistoryEntries<T>>): readonly T[] =>
  typeof history === 'string' ? [] : (history.data ?? []);

/** Rows are keyed by their content, so that an open one stays open: ids may be missing or repeated. */
const rowOf = <T extends object>(Row: ComponentType<T>, entry: T) => ({
  entry,
  key: JSON.stringify(entry),
  row: (
    <View style={[listColumn, styles.row]}>
      <DetailsHeight value={{ current: 0 }}>
        <Row {...entry} />
      </DetailsHeight>
    </View>
  ),
});

interface NoEntriesProps {
  history: Loaded<HistoryEntries<object>>;
  wanted: string;
  words: Words;
  onRetry: () => void;
}

function NoEntries({ history, wanted, words: { none, never = none, failure }, onRetry }: NoEntriesProps) {
  if (history === 'loading') return <LoadDropdowns />;
  if (typeof history === 'string') return <ResultState state={history} failure={failure} onRetry={onRetry} />;
  if (!history.data) return <EmptySection message={never} />;
  return <EmptySection message={history.data.length > 0 ? `Nothing found for “${wanted}” in this timeframe.` : none} />;
}

const styles = StyleSheet.create({
  head: { gap: 15, paddingHorizontal: 20, paddingBottom: 20 },
  row: { paddingHorizontal: 20, paddingBottom: 10 },
});

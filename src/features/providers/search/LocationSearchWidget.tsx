import { useState } from 'react';
import { FlatList, Keyboard, StyleSheet } from 'react-native';
import { getPlace, searchPlaces } from '../../../clients/product/places';
import type { Address } from '../../../clients/product/places/Address';
import type { AutoCompleteItem } from '../../../clients/product/places/AutoCompleteItem';
import { LogUtils } from '../../../core/log/LogUtils';
import { nullOnError } from '../../../core/log/nullOnError';
import { boldText, colour } from '../../../core/style';
import { uuid } from '../../../core/utils';
import { LoadState, useLoaded } from '../../../kit/Load';
import { RowFrame } from '../../../kit/lists/RowFrame';
import { EmptySection } from '../../../kit/prompts/EmptySection';
import { SimpleLoadingWidget } from '../../../kit/prompts/SimpleLoadingWidget';
import { Text } from '../../../kit/Text';
import { useDelayedSpinner } from '../../../kit/useDelayedSpinner';
import { useTask } from '../../../kit/useTask';

const LANGUAGE = 'en_ZA';
const EVENT = 'location_search';

interface Props {
  /** Debounce it: each change starts a search. */
  text: string;
  /** Receives the chosen place, or null when it can't be found. */
  callback: (place: Address | null) => void;
}

/** The token groups the requests of one search for the back end. */
async function findPlaces({ text, token }: { text: string; token: string }) {
  if (!text) return [];
  return searchPlaces(text, LANGUAGE, token).catch((error) => {
    void LogUtils.log(EVENT, error);
    throw error;
  });
}

export function LocationSearchWidget({ text, callback }: Props) {
  const [token] = useState(uuid);
  const [isFinding, setFinding] = useState(false);
  const task = useTask();
  const [found, tryAgain] = useLoaded(findPlaces, { text, token });
  const goOn = (place: Address | null) => {
    setFinding(false);
    callback(place);
  };
  const choose = (item: AutoCompleteItem) => {
    Keyboard.dismiss();
    setFinding(true);
    // Rejects only after the member has left the list. Then the place is ignored.
    task.run(() => nullOnError(EVENT, () => getPlace(item, LANGUAGE))).then(goOn, () => {});
  };

  if (isFinding || found === 'loading') return <Searching />;
  if (typeof found === 'string') return <LoadState state={found} onRetry={tryAgain} />;
  return (
    <FlatList
      data={found}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <RichSuggestion item={item} onPress={() => choose(item)} />}
      ListEmptyComponent={
        text ? (
          <Text aria-live="polite" style={styles.none}>
            No results found
          </Text>
        ) : (
          <EmptySection asset="place" message="Type your suburb or town" />
        )
      }
      contentContainerStyle={styles.list}
      keyboardShouldPersistTaps="handled"
    />
  );
}

const Searching = () => useDelayedSpinner() && <SimpleLoadingWidget text="Searching..." />;

/** A place, with the matching part in bold. */
function RichSuggestion({ item, onPress }: { item: AutoCompleteItem; onPress: () => void }) {
  const { text, offset, length } = item;
  return (
    <RowFrame onPress={onPress}>
      <Text style={{ color: colour('hint') }}>
        {text.slice(0, offset)}
        <Text style={boldText}>{text.slice(offset, offset + length)}</Text>
        {text.slice(offset + length)}
      </Text>
    </RowFrame>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1 },
  none: { padding: 20, textAlign: 'center' },
});

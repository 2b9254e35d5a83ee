import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FormEntry } from '../../core/models/FormEntry';
import { type Asking, Nav, usePage } from '../../core/Nav';
import { boldText, getColor, textStyleColor, xlargeText } from '../../core/style';
import { matchesSearch } from '../../core/utils';
import { getString } from '../../core/Variables';
import { SimpleLoadingWidget } from '../../kit/prompts/SimpleLoadingWidget';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { type Country, getClosestCountries } from './countries';
import { SearchPage } from './SearchPage';

const KEY = 'CountryPickerPage';
/** How many countries are shown. */
const MOST = 21;

/** `arg` is null if no country matches: the text is then the member's own. */
interface Choice {
  text: string;
  arg: Country | null;
}

const COUNTRY = '/country' as Asking<Choice>;

/** The countries whose name contains the text, nearest first; the text itself if there is none. */
function choicesFor(query: string, countries: readonly Country[]): Choice[] {
  const matches = countries.filter(({ name }) => matchesSearch(query, name));
  return matches.length > 0 || !query ? matches.map((arg) => ({ text: arg.name, arg })) : [{ text: query, arg: null }];
}

/** Asks for a nationality. */
export function CountryPickerPage() {
  const { close } = usePage(COUNTRY);
  const [countries, setCountries] = useState<readonly Country[] | null>(null);
  const [query, setQuery] = useState('');
  useEffect(() => {
    // If the list can't be loaded, a nationality can still be typed.
    void getClosestCountries()
      .catch(() => [])
      .then(setCountries);
  }, []);

  const { yourNationality, whatIsYourNationality } = getString();
  const entry: FormEntry = { label: yourNationality, name: 'nationality', hint: whatIsYourNationality, type: 'text' };
  return (
    <SearchPage
      autofocus
      title="Nationality"
      entry={entry}
      filter={setQuery}
      items={countries ? choicesFor(query, countries).slice(0, MOST) : []}
      keyOf={({ text }) => text}
      row={(choice) => <Row choice={choice} onPress={() => close(choice)} />}
      nothing={countries ? undefined : <SimpleLoadingWidget text="loading" />}
    />
  );
}

/** The member's own text is set off from the countries. */
function Row({ choice: { text, arg }, onPress }: { choice: Choice; onPress: () => void }) {
  const { select, add } = getString();
  const [paper, ink, words] = arg
    ? (['color5', 'color1', 'color7'] as const)
    : (['color1', 'color5', 'color5'] as const);
  return (
    <Touchable label={null} onPress={onPress}>
      <View style={[styles.row, { backgroundColor: getColor(KEY, paper), borderColor: getColor(KEY, 'color6') }]}>
        <Text style={[xlargeText, styles.name, textStyleColor(KEY, words)]}>{text}</Text>
        <View style={[styles.action, { borderColor: getColor(KEY, ink) }]}>
          <Text style={[boldText, textStyleColor(KEY, ink)]}>{(arg ? select : add).toUpperCase()}</Text>
        </View>
      </View>
    </Touchable>
  );
}

/** Returns the chosen country, or the typed text if no country matches. */
CountryPickerPage.getCountry = () => Nav.push(COUNTRY, <CountryPickerPage />);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 10,
    minHeight: 64,
    marginBottom: 10,
    paddingHorizontal: 15,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 14,
  },
  // With large letters the action moves below.
  name: { flexGrow: 1, flexShrink: 1, flexBasis: 120 },
  action: { paddingHorizontal: 15, paddingVertical: 8, borderWidth: 2, borderRadius: 100 },
});

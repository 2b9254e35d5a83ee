import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FormEntry } from '../../core/models/FormEntry';
import { type Asking, Nav, usePage } from '../../core/Nav';
import { boldText, getColor, textStyleColor, xlargeText } from '../../core/style';
import { getString } from '../../core/Variables';
import { SimpleLoadingWidget } from '../../kit/prompts/SimpleLoadingWidget';
import { Text } from '../../kit/Text';
import { type Country, getClosestCountries } from './countries';
import { SearchPage } from './SearchPage';

const KEY = 'CountryPickerPage';
/** The index of the last country that is shown. */
const LAST = 20;

/** `arg` is null if no country matches: the text is then the member's own. */
interface Choice {
  text: string;
  arg: Country | null;
}

const COUNTRY = '/country' as Asking<Choice>;

/** The countries whose name contains the text, nearest first; the text itself if there is none. */
function choicesFor(query: string, countries: readonly Country[]): Choice[] {
  const wanted = query.toLowerCase();
  const matches = countries.filter(({ name }) => name.toLowerCase().includes(wanted));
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

  const { yourNationality, whatIsYourNationality, select, add } = getString();
  const entry: FormEntry = { label: yourNationality, name: 'nationality', hint: whatIsYourNationality, type: 'text' };
  const choices = countries ? choicesFor(query, countries) : [];
  const keyOf = (index: number) => choices[index]?.text;
  const page = { title: 'Nationality', entry, filter: setQuery, autofocus: true, keyOf };
  if (!countries) return <SearchPage {...page} count={0} itemBuilder={() => <SimpleLoadingWidget text="loading" />} />;

  const isCountry = choices[0]?.arg !== null;
  const action = isCountry ? select : add;
  return (
    <SearchPage
      {...page}
      count={LAST}
      itemBuilder={(index) => {
        const choice = choices[index];
        return choice ? <Row text={choice.text} action={action} isSetOff={!isCountry} /> : null;
      }}
      callback={(index) => close(choices[index])}
    />
  );
}

interface RowProps {
  text: string;
  /** What a tap on the row does. */
  action: string;
  isSetOff: boolean;
}

function Row({ text, action, isSetOff }: RowProps) {
  const [paper, ink] = isSetOff ? (['color1', 'color5'] as const) : (['color5', 'color1'] as const);
  return (
    <View style={[styles.row, { backgroundColor: getColor(KEY, paper), borderColor: getColor(KEY, 'color6') }]}>
      <Text style={[xlargeText, styles.name, textStyleColor(KEY, isSetOff ? 'color5' : 'color7')]}>{text}</Text>
      <View style={[styles.action, { borderColor: getColor(KEY, ink) }]}>
        <Text style={[boldText, textStyleColor(KEY, ink)]}>{action.toUpperCase()}</Text>
      </View>
    </View>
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

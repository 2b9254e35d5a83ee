import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Doctor, Hospital } from '../../clients/administrator/lookups/AdmittingProvider';
import { logPath } from '../../core/log/usageLog';
import type { FormEntry } from '../../core/models/FormEntry';
import { usePage } from '../../core/Nav';
import { toSentenceCase } from '../../core/utils';
import { CustomForm } from '../../forms/CustomForm';
import type { Answers } from '../../forms/checkFields';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { ListHeaderWidget } from '../../kit/lists/ListHeaderWidget';
import { ListRow } from '../../kit/lists/ListRow';
import { Page } from '../../kit/Page';
import { EmptySection } from '../../kit/prompts/EmptySection';
import { noneIfNotFound } from './noneIfNotFound';
import { SearchState } from './SearchState';
import { useSearch } from './useSearch';

type Practice = Doctor | Hospital;
type Reply = { entry: { resource: Practice }[] };

interface Props {
  /** What is searched for, such as "Facility". */
  title: string;
  path: string;
  /** One of `icons`. */
  icon: number;
  fields: readonly FormEntry[];
  /** The search text; empty while the answers are incomplete. */
  wordsOf: (answers: Answers) => string;
  find: (words: string) => Promise<Reply>;
}

/** Searches for a practice by name. Closes with the chosen one. */
export function PracticeSearch({ title, path, icon, fields, wordsOf, find }: Props) {
  const load = (name: string) => noneIfNotFound(find(name).then(practicesIn));
  const { words, setWords, asked, found, search, ways } = useSearch(load);
  useEffect(() => void logPath(path), [path]);
  return (
    <Page
      isForm
      appBar={<AppBarWidget title={title} />}
      pinned={words !== '' && <WideButtonPrimarySolid label="Search" onPress={search} />}
    >
      <CustomForm
        autofocus
        fields={fields}
        validationEnabled={false}
        callback={search}
        onDataChanged={(answers) => setWords(wordsOf(answers))}
      />
      {typeof found === 'string' ? (
        <SearchState state={found} {...ways} />
      ) : (
        asked !== '' && <Found kind={title.toLowerCase()} icon={icon} practices={found} />
      )}
    </Page>
  );
}

const practicesIn = ({ entry }: Reply): Practice[] => entry.map(({ resource }) => resource);

interface FoundProps extends Pick<Props, 'icon'> {
  kind: string;
  practices: readonly Practice[];
}

function Found({ kind, icon, practices }: FoundProps) {
  const { close } = usePage<Practice>();
  if (practices.length === 0) return <EmptySection message={`Please check the name of the ${kind} and try again`} />;
  return (
    <View style={styles.found}>
      <ListHeaderWidget subtitle={`Tap to select a ${kind}`} />
      {practices.map((practice, index) => (
        <ListRow
          // biome-ignore lint/suspicious/noArrayIndexKey: the list does not change
          key={index}
          icon={icon}
          title={practice.name ?? ''}
          description={toSentenceCase(practice.identifier[0]?.value ?? '')}
          onPress={() => close(practice)}
        />
      ))}
    </View>
  );
}

// The negative margin makes up for the rows' own padding.
const styles = StyleSheet.create({ found: { marginTop: 20, marginHorizontal: -20 } });

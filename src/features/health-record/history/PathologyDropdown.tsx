import type { PathologyItem } from '../../../clients/health-record/history/entries';
import { toSentenceCase } from '../../../core/utils';
import { Fact } from '../../../kit/Fact';
import { Text } from '../../../kit/Text';
import { NOT_KNOWN } from './notKnown';
import { RecordDropdown } from './RecordDropdown';

export const PathologyDropdown = ({ name, date, result, normalRange, source }: PathologyItem) => (
  <RecordDropdown icon="tubes" title={toSentenceCase(name)} date={date}>
    <Fact isMain label="Result:" value={result || NOT_KNOWN} />
    <Fact label="Normal Range:" value={normalRange || NOT_KNOWN} />
    <Text>{toSentenceCase(source)}</Text>
  </RecordDropdown>
);

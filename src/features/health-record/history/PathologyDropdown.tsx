import type { PathologyItem } from '../../../clients/health-record/history/entries';
import { toSentenceCase } from '../../../core/utils';
import { LabelledValue } from '../../../kit/LabelledValue';
import { Text } from '../../../kit/Text';
import { NOT_KNOWN } from './notKnown';
import { RecordDropdown } from './RecordDropdown';

export const PathologyDropdown = ({ name, date, result, normalRange, source }: PathologyItem) => (
  <RecordDropdown icon="tubes" title={toSentenceCase(name)} date={date}>
    <LabelledValue isMain label="Result:" value={result || NOT_KNOWN} />
    <LabelledValue label="Normal Range:" value={normalRange || NOT_KNOWN} />
    <Text>{toSentenceCase(source)}</Text>
  </RecordDropdown>
);

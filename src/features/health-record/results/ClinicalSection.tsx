import Plus from 'lucide-react-native/icons/plus';
import { useEffect, useRef } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import type { GraphRange } from '../../../clients/health-record/GraphRange';
import { boldText, colour } from '../../../core/style';
import { LinkButton } from '../../../kit/buttons/LinkButton';
import { Card } from '../../../kit/cards/Card';
import { restoreFocus } from '../../../kit/restoreFocus';
import { Text } from '../../../kit/Text';
import { AppIcon } from '../AppIcon';
import { ResultState } from '../ResultState';
import { ClinicalValues } from './ClinicalValues';
import { type IndicationType, indicationTypes, indicators } from './indicators';
import { PageDots } from './PageDots';
import { useGraph } from './useGraph';

interface Props {
  type: IndicationType;
  range: GraphRange;
  /** The value that the member has just added. */
  captured: string | null;
  onAdd: () => void;
}

export function ClinicalSection({ type, range, captured, onAdd }: Props) {
  const [loaded, tryAgain] = useGraph(type, range);
  const isMissing = typeof loaded === 'string';
  return (
    <View style={styles.section}>
      {/* Shown even if the graph fails to load. */}
      {captured !== null && <NewResult type={type} value={captured} />}
      {captured === null && !isMissing && (
        <Standing isCaptured={loaded.dataPoints.some(({ point }) => point !== null)} onAdd={onAdd} />
      )}
      {isMissing ? (
        <ResultState state={loaded} failure={`Could not retrieve ${indicators[type].name} data`} onRetry={tryAgain} />
      ) : (
        <Card style={styles.main}>
          <ClinicalValues type={type} range={range} {...loaded} />
          <PageDots all={indicationTypes} active={type} />
        </Card>
      )}
    </View>
  );
}

const Standing = ({ isCaptured, onAdd }: { isCaptured: boolean; onAdd: () => void }) => (
  <Card style={styles.head}>
    <AppIcon name="clipboard" color={colour('main')} />
    <Text style={styles.grows}>{isCaptured ? 'Captured' : 'Not Captured'}</Text>
    <LinkButton label="Add result" icon={Plus} onPress={onAdd} />
  </Card>
);

function NewResult({ type, value }: Pick<Props, 'type'> & { value: string }) {
  const note = useRef<HostInstance>(null);
  // It replaces the button that had the focus.
  useEffect(() => restoreFocus(note.current as HTMLElement | null), []);
  return (
    <Card style={styles.head}>
      <View ref={note} tabIndex={-1} style={styles.grows}>
        <Text aria-live="polite">
          {`New result added${type === 'bloodpressure' ? '' : ':'} `}
          <Text style={[boldText, { color: colour('main') }]}>{`${value} ${indicators[type].unit}`}</Text>
        </Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  section: { gap: 15 },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    paddingVertical: 5,
    minHeight: 60,
  },
  main: { gap: 15 },
  grows: { flexGrow: 1, flexShrink: 1 },
});

import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { boldText, getColor, largeText, mediumText, textStyleColor } from '../../../core/style';
import { getString } from '../../../core/Variables';
import { oneAtATime } from '../../../forms/oneAtATime';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { Band } from '../../../kit/Band';
import { WideButtonPrimarySolid } from '../../../kit/buttons/WideButtonPrimarySolid';
import { Page } from '../../../kit/Page';
import { Text } from '../../../kit/Text';
import { useFetchAhead } from '../../../kit/useFetchAhead';

interface Props {
  title: string;
  /** What was chosen on the page before. */
  summary?: string | null;
  /** What this page asks. */
  question?: string;
  /** Leads on. Its button comes with the choice. */
  onNext?: () => Promise<unknown>;
  children: ReactNode;
}

const KEY = 'BookingStepPage';

/** They also open when the connection is lost on the way. */
const NEXT_PAGES = ['/booking-date', '/slots', '/booking-checkout', '/bookings'] as const;

/** The frame of each page on the way to a booking. */
export function BookingStepPage({ title, summary, question, onNext, children }: Props) {
  const [handOver] = useState(oneAtATime);
  useFetchAhead(...NEXT_PAGES);
  return (
    <Page
      appBar={<AppBarWidget title={title} backgroundColor={getColor(KEY, 'color1')} />}
      band={
        summary && (
          <Band background={getColor(KEY, 'color1')}>
            <Text style={[mediumText, boldText, textStyleColor(KEY, 'color5'), styles.summary]}>{summary}</Text>
          </Band>
        )
      }
      pinned={onNext && <WideButtonPrimarySolid label={getString().next} onPress={() => void handOver(onNext)} />}
    >
      {question && (
        <Text heading={2} style={[largeText, boldText, styles.question]}>
          {question}
        </Text>
      )}
      {children}
    </Page>
  );
}

const styles = StyleSheet.create({
  summary: { textAlign: 'center' },
  question: { marginBottom: 20 },
});

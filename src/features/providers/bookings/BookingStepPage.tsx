import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { boldText, getColor, largeText, mediumText, textStyleColor } from '../../../core/style';
import { getString } from '../../../core/Variables';
import { oneAtATime } from '../../../forms/oneAtATime';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../../kit/buttons/WideButtonPrimarySolid';
import { HeaderBand } from '../../../kit/HeaderBand';
import { Page } from '../../../kit/Page';
import { Text } from '../../../kit/Text';
import { usePrefetch } from '../../../kit/usePrefetch';

interface Props {
  /** The page's name in the edition's colours. */
  styleKey: string;
  title: string;
  /** The choice of the previous page. */
  summary?: string | null;
  question?: string;
  /** Opens the next page. The button appears once this is set. */
  onNext?: () => Promise<unknown>;
  children: ReactNode;
}

export function BookingStepPage({ styleKey, title, summary, question, onNext, children }: Props) {
  const [handOver] = useState(oneAtATime);
  // It ends the booking, also offline.
  usePrefetch('/bookings');
  return (
    <Page
      appBar={<AppBarWidget title={title} backgroundColor={getColor(styleKey, 'color1')} />}
      band={
        summary && (
          <HeaderBand background={getColor(styleKey, 'color1')}>
            <Text style={[mediumText, boldText, textStyleColor(styleKey, 'color5'), styles.summary]}>{summary}</Text>
          </HeaderBand>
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

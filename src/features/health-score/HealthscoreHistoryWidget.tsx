import { ScrollView, StyleSheet, View } from 'react-native';
import { Constants } from '../../core/Constants';
import { DateUtil } from '../../core/dates';
import { getColor, mediumText, textStyleColor } from '../../core/style';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Emblem } from '../../kit/drawings/Emblem';
import type { HealthScore } from '../../kit/health/HealthScore';
import { Page } from '../../kit/Page';
import { EmptyStateWidget } from '../../kit/prompts/EmptyStateWidget';
import { Text } from '../../kit/Text';
import { removeDuplicatesByDate } from './removeDuplicatesByDate';
import { VerticalBar } from './VerticalBar';

const KEY = 'HealthscoreHistoryWidget';

interface Props {
  healthScoreDetail: HealthScore | null;
  /** Shown as a page of its own. */
  asPage?: boolean;
}

/** The member's recent scores, one bar for each day. */
export function HealthscoreHistoryWidget({ healthScoreDetail, asPage }: Props) {
  if (!healthScoreDetail) {
    return <EmptyStateWidget message="Sorry we could not load your healthscore history. Please try again later" />;
  }
  const scores = <RecentScores detail={healthScoreDetail} />;
  if (!asPage) return scores;
  const indigo = getColor(KEY, 'color1');
  return (
    <Page
      appBar={<AppBarWidget title="Healthscore History" backgroundColor={indigo} />}
      band={
        <View style={[styles.picture, { backgroundColor: indigo }]}>
          <Emblem asset="assets/images/healthscore_history.jpg" onDark />
        </View>
      }
    >
      {scores}
    </Page>
  );
}

/** "4", "May" and "2026", one under another. */
const dayLines = (date: Date): string =>
  [date.getDate(), DateUtil.shortNames[date.getMonth()], date.getFullYear()].join('\n');

function RecentScores({ detail }: { detail: HealthScore }) {
  const white = textStyleColor(KEY, 'color5');
  return (
    <View style={[styles.box, { backgroundColor: getColor(KEY, 'accent2') }]}>
      <ScrollView
        horizontal
        // Makes the list focusable, so that the keyboard can scroll it.
        tabIndex={0}
        role="group"
        aria-label="Recent Scores"
        contentContainerStyle={[styles.bars, { minHeight: (Constants.maxWidth * 2) / 3 }]}
      >
        {removeDuplicatesByDate(detail.healthScoreHistory).map(({ date, score }) => (
          <VerticalBar
            key={date.getTime()}
            fraction={score / 100}
            max={100}
            color={getColor(KEY, 'color5')}
            margin={styles.apart}
            label={dayLines(date)}
          />
        ))}
      </ScrollView>
      <Text style={[mediumText, white, styles.caption]}>Recent Scores</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { alignItems: 'center', paddingVertical: 20 },
  box: { borderRadius: 14, overflow: 'hidden' },
  bars: { padding: 20, paddingRight: 0 },
  apart: { marginRight: 20 },
  caption: { padding: 15, textAlign: 'center' },
});

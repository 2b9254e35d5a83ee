import { StyleSheet, View } from 'react-native';
import type { PurselyQuoteAdaptor } from '../../clients/administrator/wallet/PurselyQuote';
import { DateUtil } from '../../core/dates';
import { icons } from '../../core/icons';
import { money } from '../../core/money';
import { Nav } from '../../core/Nav';
import { getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { BlocksPage } from '../../forms/blocks/BlocksPage';
import { StepTitleWidget } from '../../forms/blocks/StepTitleWidget';
import { ResultPage } from '../../forms/flow/ResultPage';
import type { Submission } from '../../forms/flow/Submission';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LoadState, useLoaded } from '../../kit/Load';
import { ListRow } from '../../kit/lists/ListRow';
import { LoadingWidget } from '../../kit/loading/LoadingWidget';
import { Page } from '../../kit/Page';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { PurselyBloc } from './PurselyBloc';
import { walletPages } from './walletPages';

const TITLE = 'Transfer to wallet';
/** Only now: an earlier try may have worked. */
const NOT_MOVED = 'This time nothing has moved.';
const barColor = () => getColor('PurselyTransferQuotationPage', 'color1');

/** "2026-03-31" becomes "March 2026". */
function monthOf(day: string): string {
  const [year, month] = day.split('-');
  return `${DateUtil.longMonthNames[Number(month) - 1]} ${year}`;
}

/** Shows the cost of the transfer. The next button moves the money. */
export function PurselyTransferQuotationPage({ amount }: { amount: number }) {
  const [answer, askAgain] = useLoaded(PurselyBloc.calculateInstalment, amount, 'once');
  if (answer === 'loading') return <LoadingWidget />;
  if (typeof answer === 'string') {
    return (
      <Page scrolls={false} flush appBar={<AppBarWidget title={TITLE} backgroundColor={barColor()} />}>
        <LoadState state={answer} onRetry={askAgain} />
      </Page>
    );
  }
  if ('quote' in answer) return <Quote amount={amount} quote={answer.quote} />;
  return (
    <AlertPage title="Cannot process request" message={answer.refusal} buttons={[getString().ok]} success={false} />
  );
}

interface QuoteProps {
  amount: number;
  quote: PurselyQuoteAdaptor;
}

function Quote({ amount, quote }: QuoteProps) {
  const texts = getString();
  const rows = [
    [texts.purselyYourAreWidthrawing, money(amount)],
    quote.increase < 0
      ? ['Your debit order goes down by', money(-quote.increase)]
      : [texts.purselyQuotedMonthlyDebit, money(quote.increase)],
    [texts.purselyQuotedEndDate, monthOf(quote.endDate ?? '')],
  ] as const;
  return (
    <BlocksPage
      title={TITLE}
      backgroundColor={barColor()}
      header={<StepTitleWidget step={0} title="Your personal quote" />}
      sends
      onNext={() => {
        const { latest } = PurselyBloc.statusObserver;
        const balance = typeof latest === 'string' ? null : latest.walletBalance;
        const result = { amount, balance, request: PurselyBloc.vaultToWallet(amount) };
        return Nav.push('/pursely-transfer-results', <PurselyTransferResultsPage {...result} />);
      }}
    >
      <View style={styles.rows}>
        {rows.map(([title, value]) => (
          <ListRow key={title} title={title} value={value} icon={icons.wallet} sharesIcon />
        ))}
      </View>
    </BlocksPage>
  );
}

interface ResultsProps {
  amount: number;
  /** What the wallet held before, or null if that is unknown. */
  balance: number | null;
  request: Submission;
}

const PurselyTransferResultsPage = ({ amount, balance, request }: ResultsProps) => (
  <ResultPage
    request={request}
    title={PurselyBloc.title}
    backTo={walletPages}
    text="Moving your money"
    // Names the amount: the member may have started another transfer in the meantime.
    accepted={() => ({
      reference: { label: 'Moved to your wallet', number: money(amount) },
      heading: 'Success',
      description: "You've successfully transfered funds to your wallet.",
    })}
    refused={(message) =>
      message
        ? { title: 'Error', heading: message, description: NOT_MOVED }
        : { heading: 'Error', description: `Could not process request. Please try again later. ${NOT_MOVED}` }
    }
    unknown={{
      whether: `whether ${money(amount)} has moved to your wallet`,
      advice: `Please look at your balance.${balance === null ? '' : ` Before this, your wallet held ${money(balance)}.`}`,
    }}
  />
);

// Rows have a side margin of their own.
const styles = StyleSheet.create({ rows: { marginHorizontal: -20 } });

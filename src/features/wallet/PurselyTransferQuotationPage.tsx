import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PurselyQuoteAdaptor } from '../../clients/administrator/wallet/PurselyQuote';
import { DateUtil } from '../../core/dates';
import { Nav, usePage } from '../../core/Nav';
import { getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import type { Outcome } from '../../forms/flow/Outcome';
import { ResultPage } from '../../forms/flow/ResultPage';
import { StepPage } from '../../forms/wizard/StepPage';
import { StepTitleWidget } from '../../forms/wizard/StepTitleWidget';
import { useLoaded } from '../../kit/Load';
import { ListRow } from '../../kit/lists/ListRow';
import { LoadingWidget } from '../../kit/loading/LoadingWidget';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { amountText } from './amounts';
import { PurselyBloc } from './PurselyBloc';
import { sendOnce } from './sendOnce';
import { walletPages } from './walletPages';

/** "March 2026", of a calendar day. */
function monthOf(day: string): string {
  const [year, month] = day.split('-');
  return `${DateUtil.longMonthNames[Number(month) - 1]} ${year}`;
}

/** What the transfer costs. The money moves when the member agrees. */
export function PurselyTransferQuotationPage({ amount }: { amount: number }) {
  const { close } = usePage();
  const [quote] = useLoaded(() => PurselyBloc.calculateInstalment(amount));
  const [send] = useState(() => sendOnce(() => PurselyBloc.vaultToWallet(amount)));
  if (quote === 'loading') return <LoadingWidget />;
  if (typeof quote !== 'string') return <Quote amount={amount} quote={quote} send={send} />;
  const { ok, tryAgain } = getString();
  return (
    <AlertPage
      title={tryAgain}
      message="Cannot process request"
      buttons={[ok]}
      success={false}
      callback={() => close()}
    />
  );
}

interface QuoteProps {
  amount: number;
  quote: PurselyQuoteAdaptor;
  send: () => Promise<Outcome>;
}

function Quote({ amount, quote, send }: QuoteProps) {
  const texts = getString();
  const rows = [
    [texts.purselyYourAreWidthrawing, `R${amountText(amount)}`],
    [texts.purselyQuotedMonthlyDebit, `R${amountText(quote.increase)}`],
    [texts.purselyQuotedEndDate, monthOf(quote.endDate ?? '')],
  ] as const;
  return (
    <StepPage
      title="Transfer to wallet"
      backgroundColor={getColor('PurselyTransferQuotationPage', 'color1')}
      header={<StepTitleWidget step={0} title="Your personal quote" />}
      buttonText="Submit"
      onNext={() => Nav.push('/pursely-transfer-results', <PurselyTransferResultsPage send={send} />)}
    >
      <View style={styles.rows}>
        {rows.map(([title, value]) => (
          <ListRow key={title} title={title} value={value} icon={0xe828} />
        ))}
      </View>
    </StepPage>
  );
}

const PurselyTransferResultsPage = ({ send }: Pick<QuoteProps, 'send'>) => (
  <ResultPage
    title={PurselyBloc.title}
    send={send}
    backTo={walletPages}
    accepted={(message) => ({
      heading: 'Success',
      description: message ?? "You've successfully transfered funds to your wallet.",
    })}
    refused={(message, isUnknown) => {
      if (isUnknown) {
        const heading = 'We cannot say yet whether your money has moved';
        return { heading, description: 'Please look at your balance.' };
      }
      return message
        ? { title: 'Error', heading: message, description: '' }
        : { heading: 'Error', description: 'Could not process request. Please try again later.' };
    }}
  />
);

// Rows bring their own space at the sides.
const styles = StyleSheet.create({ rows: { marginHorizontal: -20 } });

import { act, render, screen } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { signedIn } from '../../clients/administrator/__mocks__/signedIn';
import { PurselyQuoteAdaptor } from '../../clients/administrator/wallet/PurselyQuote';
import { Config } from '../../core/config/Config';
import { money } from '../../core/money';
import { PageId } from '../../core/Nav';
import { Variables } from '../../core/Variables';
import { PurselyBloc } from './PurselyBloc';
import { PurselyTransferQuotationPage } from './PurselyTransferQuotationPage';

test.each([
  [50, /goes up by$/],
  [-50, /goes down by$/],
])('a debit order that changes by %d says so in words, and until when', async (increase, words) => {
  signedIn();
  Variables.config = Config.fromMap(edition);
  const terms = { increase, endDate: '2027-12-31' };
  const quote: PurselyQuoteAdaptor = Object.assign(Object.create(PurselyQuoteAdaptor.prototype), terms);
  jest.spyOn(PurselyBloc, 'calculateInstalment').mockResolvedValue({ quote });
  await render(
    <PageId value="7">
      <PurselyTransferQuotationPage amount={100} />
    </PageId>,
  );
  await act(() => new Promise(setImmediate));
  expect(screen.getByText(words)).toBeVisible();
  expect(screen.getByText('December 2027')).toBeVisible();
  expect(screen.getAllByText(/^R\s/).map(({ props }) => props.children)).toEqual([money(100), money(50)]);
});

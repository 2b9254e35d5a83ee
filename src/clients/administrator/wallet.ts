import { localTime } from '../../core/dates';
import type { Result } from '../../core/models/Result';
import { checkStatus, ifNotFound, parseReply, reportFailure } from '../call';
import { lookup, membershipAddress, ownNumber, post } from './requests';
import { PurselyQuote } from './wallet/PurselyQuote';
import { PurselyStatus } from './wallet/PurselyStatus';
import { findRefusal, write } from './write';

/** The state of the savings vault. It is empty for a member who has none yet. */
export const getPurselyStatus = (): Promise<PurselyStatus> =>
  ifNotFound(
    new PurselyStatus({ insurance: [] }),
    lookup(membershipAddress('vault', 'status'), (body) => PurselyStatus.fromJson(body), {
      event: 'get_pursely_status',
    }),
  );

/** A question or an order about an amount in the vault. */
const task = (intent: string, start: Date, kind: string, valueDecimal: number) => ({
  meta: { versionId: '1', lastUpdated: localTime() },
  identifier: [{ type: { text: 'MembershipNumber' }, value: ownNumber() }],
  status: 'requested',
  intent,
  restriction: { period: { start: localTime(start) } },
  input: [{ type: { text: kind }, valueDecimal }],
});

/** What it would cost each month to take this amount out of the vault. A text is the reason why it can't be taken. */
export async function instalmentCalculator(amount: number, start: Date): Promise<PurselyQuote | string> {
  const reply = await post(membershipAddress('vault', 'calculator'), {
    resourceType: 'Task',
    // Every request has the same id.
    id: 'urn:uuid:a92b21f2-8ede-4185-b720-ab080910f556',
    ...task('proposal', start, 'ProposedAmount', amount),
  });
  const event = 'instalment_calculator';
  const quote = async () => parseReply(checkStatus(reply).text, (body) => PurselyQuote.fromJson(body));
  // This request changes nothing, so any reason that comes back can be shown.
  return (await findRefusal(reply, reply.status))?.reason ?? reportFailure(event, quote());
}

/**
 * Moves whole rand from the vault to the wallet. If no answer comes, only `getPurselyStatus` shows whether it worked.
 */
export function moveMoneyFromVaultToWallet(amount: number): Promise<Result> {
  const order = task('order', new Date(), 'ActivationAmount', Math.floor(amount));
  return write(
    membershipAddress('vault'),
    { resourceType: 'Task', ...order },
    { event: 'move_money_from_vault_to_wallet', code: 'status', needsStatus200: true },
  );
}

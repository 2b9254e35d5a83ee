import { localTime } from '../../core/dates';
import type { Result } from '../../core/models/Result';
import { goodReply, understand, watch } from '../ask';
import { lookup, membershipAddress, post } from './requests';
import { PurselyQuote } from './wallet/PurselyQuote';
import { PurselyStatus } from './wallet/PurselyStatus';
import { findRefusal, write } from './write';

/** How the savings vault stands; without the cache, as it stands now. */
export const getPurselyStatus = (memberNumber: string | null, { cache = true } = {}): Promise<PurselyStatus> =>
  lookup(membershipAddress(memberNumber, 'vault', 'status'), (body) => PurselyStatus.fromJson(body), {
    event: 'get_pursely_status',
    cache,
  });

/** What is asked of the administrator about an amount of the vault. */
const task = (memberNumber: string | null, intent: string, start: Date, kind: string, valueDecimal: number) => ({
  meta: { versionId: '1', lastUpdated: localTime() },
  identifier: [{ type: { text: 'MembershipNumber' }, value: memberNumber }],
  status: 'requested',
  intent,
  restriction: { period: { start: localTime(start) } },
  input: [{ type: { text: kind }, valueDecimal }],
});

/** What taking this amount out of the vault would cost each month; a text says why it may not be taken. */
export async function instalmentCalculator(
  amount: number,
  start: Date,
  memberNumber: string | null,
): Promise<PurselyQuote | string> {
  const reply = await post(membershipAddress(memberNumber, 'vault', 'calculator'), {
    resourceType: 'Task',
    // The same for every question.
    id: 'urn:uuid:a92b21f2-8ede-4185-b720-ab080910f556',
    ...task(memberNumber, 'proposal', start, 'ProposedAmount', amount),
  });
  const event = 'instalment_calculator';
  const quote = async () => understand(goodReply(reply).text, (body) => PurselyQuote.fromJson(body));
  // A question changes nothing: any words will do.
  return (await findRefusal(reply, reply.status))?.reason ?? watch(event, quote());
}

/** Moves whole rand from the vault to the wallet. When no answer tells, only `getPurselyStatus` can. */
export async function moveMoneyFromVaultToWallet(amount: number, memberNumber: string | null): Promise<Result> {
  const order = task(memberNumber, 'order', new Date(), 'ActivationAmount', Math.floor(amount));
  const outcome = await write(
    membershipAddress(memberNumber, 'vault'),
    { resourceType: 'Task', ...order },
    { event: 'move_money_from_vault_to_wallet', code: 'status', message: 'description', needsStatus200: true },
  );
  return outcome.success ? { success: true, message: "You've successfully transfered funds to your wallet." } : outcome;
}

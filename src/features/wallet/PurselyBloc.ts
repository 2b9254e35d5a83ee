import { bankAccount, getBankAccounts } from '../../clients/administrator/banking';
import type { BankAcc } from '../../clients/administrator/banking/BankAccountDetails';
import type { BankingAccounts } from '../../clients/administrator/banking/BankingAccounts';
import { getBenefits } from '../../clients/administrator/benefitEngine';
import { getUserConsents, saveConsent } from '../../clients/administrator/consents';
import { getPurselyStatus, instalmentCalculator, moveMoneyFromVaultToWallet } from '../../clients/administrator/wallet';
import { PurselyQuoteAdaptor } from '../../clients/administrator/wallet/PurselyQuote';
import { PurselyStatusAdaptor } from '../../clients/administrator/wallet/PurselyStatus';
import { failureReasonIn } from '../../core/http/errorMessage';
import { CallFailure } from '../../core/http/http';
import { LogUtils } from '../../core/log/LogUtils';
import { nullOnError } from '../../core/log/nullOnError';
import { PRINCIPAL } from '../../core/memberNumber';
import { accepted, mayBeDone, type Result } from '../../core/models/Result';
import { money } from '../../core/money';
import { Observer } from '../../core/Observer';
import { needed } from '../../core/records';
import { onMemberChange } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { RequestKind } from '../../forms/flow/RequestKind';
import type { RecordCheck } from '../../forms/flow/recordChecks';
import type { Submission } from '../../forms/flow/Submission';
import { submit } from '../../forms/flow/submit';
import type { Loaded } from '../../kit/Load';
import { saveBankAccount } from '../banking';
import { submitConsent } from '../consents';
import { getBeneficiaryNumber, getCoverage, isPrimaryMember, loadIsDPM, MedicalAidBloc } from '../member';

const report = (text: string): void => void LogUtils.log('pursely', text);

export const VAULT_CONSENT = 'VAULTCONSENT';
/** The same for every edition. */
export const WALLET_FEED = 'v5/get/feed/hlv/purselyFeed';

/** The onboarding steps, and whether they are done. */
const noSteps = { videoPlayed: false, accountsLinked: false, moneyTransfered: false };

/** Rejects when the balance is missing: unknown is not 0. */
async function availableVault(): Promise<number> {
  const purselyStatus = await getPurselyStatus();
  needed(purselyStatus.insurance[0]?.benefitBalance?.[0], 'balance');
  return new PurselyStatusAdaptor({ purselyStatus }).availableVault;
}

/** Null when the benefits can't be loaded: unknown is not 0. */
async function readBalance(): Promise<number | null> {
  const benefits = await nullOnError('pursely', async () => getBenefits(await getBeneficiaryNumber()));
  if (!benefits?.length) return null;
  const wallet = benefits.find(({ benefit }) => benefit === 'Wallet');
  return wallet ? wallet.availableAmount.value : 0;
}

async function readStatus(): Promise<PurselyStatusAdaptor> {
  report('getting coverages');
  // Sets `isDPM`. Vault and wallet can be shown without it.
  const cover = nullOnError('pursely', () => getCoverage().then(loadIsDPM));
  report('getting vault status');
  const vault = getPurselyStatus();
  report('getting dependant benefits');
  const [purselyStatus, savings] = await Promise.all([vault, readBalance(), cover]);
  return new PurselyStatusAdaptor({ purselyStatus, savings });
}

/** Proves a transfer: the vault's balance must have dropped by exactly this amount. Both are in whole rand. */
const vaultCheck: RecordCheck<number, number> = {
  read: availableVault,
  isMade: (left, moved, before) => before - left === moved,
};

/** Moves money. Reloads the balance afterwards, unless the transfer was refused. */
async function transfer({ amount }: { amount: number }, request: Submission): Promise<Result> {
  report('vault to wallet');
  const result = await request.send({
    what: `transfer of ${money(amount)}`,
    page: '/pursely-page',
    isRepeatable: true,
    asked: amount,
    ...vaultCheck,
    call: () => moveMoneyFromVaultToWallet(amount),
  });
  if (!mayBeDone(result)) return result;
  report('getting vault status');
  PurselyBloc.hasTransferred.setValue(true);
  void PurselyBloc.vaultStatus();
  if (result.status === 'accepted')
    await nullOnError('pursely', () => PurselyBloc.setOnboardingStatus('moneyTransfered'));
  return result;
}

const transferRequest = new RequestKind('transfer', transfer);

/** The latest load, until it ends. */
let loading: Promise<void> | null = null;

/** The savings wallet, and the vault that fills it. */
export const PurselyBloc = {
  title: 'Pursely',
  vaultCheck,
  statusObserver: new Observer<Loaded<PurselyStatusAdaptor>>('loading'),
  /** Whether she has moved money in this run. Also true while the outcome is unknown. */
  hasTransferred: new Observer(false),
  onboardingStatusObserver: new Observer(noSteps),

  /** The status whose balance was shown last. The next balance is animated from there. */
  statusAdaptor: null as PurselyStatusAdaptor | null,

  get used(): boolean {
    const status = PurselyBloc.statusObserver.latest;
    return typeof status !== 'string' && status.totalVault > 0 && status.availableVault < status.totalVault;
  },

  /** Reloads the status unless a load is in flight. Never rejects; the observer holds the status or the error. */
  refresh: (): Promise<void> => loading ?? PurselyBloc.vaultStatus(),

  /** Starts a new load even if one is in flight. Pages hide the old figures until it ends. */
  vaultStatus(): Promise<void> {
    PurselyBloc.statusObserver.setValue('loading');
    const load = readStatus()
      .catch(failureReasonIn)
      .then((status) => {
        // Ignores a stale reply: a newer load or another member has replaced it.
        if (loading !== load) return;
        loading = null;
        if (typeof status !== 'string') PurselyBloc.statusAdaptor ??= status;
        PurselyBloc.statusObserver.setValue(status);
      });
    loading = load;
    return load;
  },

  /** The principal member's consent, which holds for the whole family. */
  async consent(): Promise<{ isGiven: boolean; isUnasked: boolean }> {
    const consents = await getUserConsents(PRINCIPAL);
    return {
      isGiven: consents.getUserConsent(VAULT_CONSENT) === 'active',
      isUnasked: consents.isUnasked(VAULT_CONSENT),
    };
  },

  hasOnBoarded: async (): Promise<boolean> => (await PurselyBloc.consent()).isGiven,

  /**
   * Saves the wallet's consent, unless it is saved already. Only the principal member can give it. `what` are her words for
   * it, if she was asked.
   */
  async saveConsent({ what }: { what?: string }, request: Submission): Promise<Result> {
    const isHers = await isPrimaryMember();
    const { hasOnBoarded } = PurselyBloc;
    if (await (isHers ? nullOnError('pursely', hasOnBoarded) : hasOnBoarded())) return accepted;
    if (!isHers) return { status: 'refused', message: 'Only the main member can agree to this' };
    report('saving consent');
    const answers = [{ sequence: '445', granted: null }];
    return submitConsent(request, {
      what,
      policy: VAULT_CONSENT,
      beneficiaryNumber: PRINCIPAL,
      isGranted: true,
      call: () => saveConsent(PRINCIPAL, VAULT_CONSENT, answers),
    });
  },

  async setOnboardingStatus(step: keyof typeof noSteps): Promise<void> {
    const steps = { ...PurselyBloc.onboardingStatusObserver.latest, [step]: true };
    await SecureData.saveData('pursely-onboarding-status', JSON.stringify(steps));
    PurselyBloc.onboardingStatusObserver.setValue(steps);
  },

  /** The monthly cost and end date for taking out this amount, or the reason why it can't be taken. */
  async calculateInstalment(amount: number): Promise<{ quote: PurselyQuoteAdaptor } | { refusal: string }> {
    report('calculating instalment');
    const reply = await instalmentCalculator(amount, new Date());
    if (typeof reply === 'string') return { refusal: reply };
    const quote = new PurselyQuoteAdaptor(reply);
    if (!quote.instalments.length || !quote.endDate) throw new CallFailure('unreadable');
    return { quote };
  },

  /** Call it where she taps. One transfer at a time. */
  vaultToWallet: (amount: number): Submission => submit(transferRequest, { amount }),

  /** Adds the account that pays into the vault. */
  addBankAccount(account: BankAcc, request: Submission): Promise<Result> {
    report('saving bank account');
    const details = account.toDetails(MedicalAidBloc.memberNumber);
    return saveBankAccount(request, { ...account, usageTypeCode: 'V' }, () => bankAccount(details));
  },

  bankAccounts(): Promise<BankingAccounts> {
    report('getting bank accounts');
    return getBankAccounts();
  },
};

export const walletConsent = new RequestKind('consent', PurselyBloc.saveConsent, () => VAULT_CONSENT);

onMemberChange(() => {
  loading = null;
  PurselyBloc.statusAdaptor = null;
  PurselyBloc.hasTransferred.setValue(false);
  PurselyBloc.statusObserver.setValue('loading');
  PurselyBloc.onboardingStatusObserver.setValue(noSteps);
});

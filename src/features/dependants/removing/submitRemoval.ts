import { removeDependant } from '../../../clients/administrator/dependants';
import type { TerminationReason } from '../../../clients/administrator/dependants/codes';
import { sendEmail } from '../../../clients/legacy/sendEmail';
import { DateUtil } from '../../../core/dates';
import type { Day } from '../../../core/days';
import { type DependantCode, PRINCIPAL } from '../../../core/memberNumber';
import type { Result } from '../../../core/models/Result';
import { needed } from '../../../core/records';
import { configuration } from '../../../core/Variables';
import type { PickedFile } from '../../../forms/blocks/PickedFile';
import type { Submission } from '../../../forms/flow/Submission';
import { MedicalAidBloc } from '../../member';
import { changeFamily } from '../changeFamily';

export interface Removal {
  beneficiaryNumber: DependantCode;
  name: string;
  terminationReason: TerminationReason;
  /** The last day of the cover. */
  date: Day;
  dateOfDeath: Day;
  deathCertificate: PickedFile | null;
}

export const PASSED_AWAY: TerminationReason = 'Dependant passed away';

/** The days on which the cover can end. */
export const getDates = (): Day[] => DateUtil.getMonthsLastDate({ excludeCurrentMonth: true, numberOfMonths: 6 });

/** After a death the cover ends with the current month. Answers for another reason are left out. */
function dataOf({ beneficiaryNumber = '', date, dateOfDeath, ...removal }: Partial<Removal>) {
  const terminationReason = needed(removal.terminationReason, 'terminationReason');
  const [endOfMonth = ''] = DateUtil.getMonthsLastDate();
  const when =
    terminationReason === PASSED_AWAY
      ? { dateOfDeath: needed(dateOfDeath, 'dateOfDeath'), terminationReasonDate: endOfMonth }
      : { date, terminationReasonDate: needed(date, 'date') };
  return { beneficiaryNumber, memberNumber: MedicalAidBloc.memberNumber, terminationReason, ...when };
}

function sendByEmail(payload: ReturnType<typeof dataOf>, file: PickedFile | null): Promise<Result> {
  const { removeDependantEmail: to, removeDependantEmailTemplateUrl: url } = configuration();
  return sendEmail({ to, subject: 'Remove Dependant Request', url, payload, file });
}

export async function submitRemoval(removal: Partial<Removal>, request: Submission): Promise<Result> {
  const data = dataOf(removal);
  // A month may have ended since she chose the day.
  if (data.date && !getDates().includes(data.date))
    return { status: 'refused', message: 'Please choose again on which day the cover ends.' };
  const certificate = (data.terminationReason === PASSED_AWAY && removal.deathCertificate) || null;
  const { beneficiaryNumber, terminationReason, terminationReasonDate } = data;
  const what = `request to remove ${removal.name ?? beneficiaryNumber}`;
  if (configuration().removeDependantViaEmail)
    return request.send({ what, page: '/manage-dependant', call: () => sendByEmail(data, certificate) });
  const change = {
    asked: beneficiaryNumber,
    what,
    call: () => removeDependant(beneficiaryNumber, terminationReason, terminationReasonDate),
    // A list without the main member proves nothing.
    isMade: (now: object, asked: string, before: object) =>
      Object.hasOwn(before, asked) && Object.hasOwn(now, PRINCIPAL) && !Object.hasOwn(now, asked),
    documents: certificate ? [certificate] : [],
  };
  return changeFamily(change, request);
}

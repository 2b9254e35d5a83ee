import type { KeyMap } from '../../core/records';
import { toSentenceCase, uuid, waitAtMost } from '../../core/utils';
import { configuration, Variables } from '../../core/Variables';
import { identifyPerson } from '../accounts';
import { getCurrentBeneficiaryDetails, MedicalAidBloc } from '../member';

const TIMEOUT = 5000;

/** The member's details that are sent with a questionnaire, without password and token. */
export async function memberFields(): Promise<KeyMap> {
  // The answers are sent even if the back ends can't be reached.
  await waitAtMost(TIMEOUT, Promise.allSettled([getCurrentBeneficiaryDetails(), identifyPerson()]));
  const details = MedicalAidBloc.currentBeneficiaryDetails;
  const { userType, password, keloToken, ...user } = Variables.primaryUser?.toMap() ?? {};
  const { name, scheme } = configuration();
  return {
    ...user,
    // Each submission needs a unique id.
    id: `${user.id ?? null}_${uuid()}`,
    dependantCode: details?.getBeneficiaryIdentifier('BeneficiaryNumber') ?? null,
    title: details?.getPrefix() ?? '',
    medicalAid: name,
    medicalAidScheme: name,
    medicalAidSchemeCode: scheme?.toUpperCase() ?? null,
    gender: toSentenceCase(user.gender as string | null),
    streetAddress: details?.getAddress('physical')?.line?.join(', ') ?? null,
    suburb: details?.getAddress('physical')?.district ?? null,
    postalCode: details?.getAddress('postal')?.postalCode ?? null,
  };
}

import { Api } from '../../core/http/Api';
import { recordsFromJson } from '../../core/records';
import { parseReply } from '../call';
import { BenefitClassification } from './BenefitClassification';

/** The scheme's description of each benefit. */
export const getBenefitsClassification = async (): Promise<BenefitClassification[]> =>
  parseReply((await Api.apiPost('benefits/classification')) ?? '', (body) =>
    recordsFromJson(BenefitClassification, body),
  );

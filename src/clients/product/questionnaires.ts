import { QuestionnaireDetails } from './questionnaires/QuestionnaireDetails';
import { callProduct, productAddress, schemeCode } from './requests';

export const getQuestionnaire = (id: string): Promise<QuestionnaireDetails> =>
  callProduct(productAddress('v2', 'questionnaires', schemeCode(), id), (body) => QuestionnaireDetails.fromJson(body), {
    event: 'load_questionnaire',
  });

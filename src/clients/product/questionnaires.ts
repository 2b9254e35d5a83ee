import { QuestionnaireDetails } from './questionnaires/QuestionnaireDetails';
import { askProduct, productAddress, schemeCode } from './requests';

export const getQuestionnaire = (id: string): Promise<QuestionnaireDetails> =>
  askProduct(productAddress('v2', 'questionnaires', schemeCode(), id), (body) => QuestionnaireDetails.fromJson(body));

import { refused, settle } from '../../clients/settle';
import { CallFailure } from '../../core/http/http';
import type { Result } from '../../core/models/Result';
import type { Submission } from '../../forms/flow/Submission';

/** The name of the request, whether the app or a chat bot asks the questions. */
export const QUESTIONNAIRE = 'questionnaire';

/** Sends the answers to a questionnaire. After any error status they are not saved: she can send them again. */
export function sendAnswers(
  request: Submission,
  title: string,
  save: () => Promise<Result>,
  refusal = refused(null),
): Promise<Result> {
  const saveOrRefuse = () =>
    save().catch((failure) => {
      if (failure instanceof CallFailure && ['refused', 'not found'].includes(failure.outcome)) return refusal;
      throw failure;
    });
  return request.send({
    what: `questionnaire "${title}"`,
    call: () => settle('submit_questionnaire', saveOrRefuse),
  });
}

import { getQuestionnaire } from '../../clients/product/questionnaires';
import type {
  NextStep,
  QuestionnaireDetails,
  StepDetail,
} from '../../clients/product/questionnaires/QuestionnaireDetails';
import { askProduct } from '../../clients/product/requests';
import { basicUserParams } from '../../core/basicUserParams';
import { wordsOf } from '../../core/http/wordsFor';
import { invalidate } from '../../core/invalidate';
import { logData } from '../../core/log/journey';
import { LogUtils } from '../../core/log/LogUtils';
import { parseJson } from '../../core/records';
import { Variables } from '../../core/Variables';
import { PickedFile } from '../../forms/wizard/PickedFile';
import { troubleIn } from '../../kit/Load';
import { type Answer, startAnswer } from './answers';
import { memberFields } from './memberFields';
import { QuestionnaireResponse } from './QuestionnaireResponse';
import { sendUnlessStopped } from './sendUnlessStopped';

const FIRST_STEP = 0;

const failure = QuestionnaireResponse.fromMap({
  success: false,
  title: 'Error',
  subtitle: 'An error occured while processing your questionnaire',
  message: { data: 'Please try again later or contact support', mimeType: 'text/plain' },
});

const offline = QuestionnaireResponse.fromMap({
  success: false,
  subtitle: 'Questionnaire not submitted',
  message: { data: wordsOf('no connection') },
});

const accepted = QuestionnaireResponse.fromMap({
  success: true,
  title: 'Success',
  subtitle: 'Questionnaire submitted',
  message: { data: 'Thank you for your submission', mimeType: 'text/plain' },
});

/** An answer as conditions name it. No answer is "null", several are "[Daily, Weekly]". */
function textForm(answer: Answer | null): string {
  if (Array.isArray(answer)) return `[${answer.join(', ')}]`;
  return answer !== null && typeof answer === 'object' ? answer.name : String(answer);
}

/** The first condition that fits decides, even when it names no step. */
function followingId({ conditions, stepId }: NextStep, answer: Answer | null): number | null {
  const given = textForm(answer);
  const chosen = conditions.find(({ responseValue }) => responseValue === given)?.stepId ?? -1;
  return chosen >= 0 ? chosen : stepId;
}

/** A back end that accepts the answers need not say more. */
function readReply(body: string): QuestionnaireResponse {
  let reply: unknown;
  try {
    reply = parseJson(body);
  } catch {
    return accepted;
  }
  return QuestionnaireResponse.fromMap(reply);
}

/** JSON in the order of the entries: an object would move keys such as "1" to the front. */
const jsonOf = (entries: Map<string, unknown>): string =>
  `{${[...entries].map(([key, value]) => `${JSON.stringify(key)}:${JSON.stringify(value ?? null)}`).join(',')}}`;

/** One member's way through one questionnaire. All its pages share it. */
export class QuestionnaireBloc {
  /** The steps on the way that was taken in the end. */
  private way: readonly StepDetail[] = [];
  /** Of every step that the member has seen; null where nothing is answered. */
  private readonly answers = new Map<StepDetail, Answer | null>();

  constructor(
    private readonly questionnaireId: string,
    readonly details: QuestionnaireDetails,
  ) {}

  /** Loads a questionnaire; null when that doesn't work. Rejects without a connection: it may come back. */
  static async init(questionnaireId: string): Promise<QuestionnaireBloc | null> {
    try {
      return Variables.primaryUser && new QuestionnaireBloc(questionnaireId, await getQuestionnaire(questionnaireId));
    } catch (error) {
      void LogUtils.log('load_questionnaire', error);
      if (troubleIn(error) === 'no connection') throw error;
      return null;
    }
  }

  /** The step after an answer, or the first one; null when the questionnaire has no such step. */
  getNextStep(nextStep: NextStep | null = null, previousAnswer: Answer | null = null): StepDetail | null {
    const id = nextStep ? followingId(nextStep, previousAnswer) : FIRST_STEP;
    return this.details.stepDetails.find(({ stepId }) => stepId === id) ?? null;
  }

  /** Whether a step's button sends the answers. */
  submitsOn({ stepId }: StepDetail): boolean {
    return stepId !== null && this.details.submitOn.includes(stepId);
  }

  /** The answer to a step: at first what its question shows by itself. */
  getData(step: StepDetail): Answer | null {
    if (!this.answers.has(step)) this.answers.set(step, startAnswer(step.wizardWidget));
    return this.answers.get(step) ?? null;
  }

  /** Keeps an answer, also for a member who goes back and comes here again. */
  addData(step: StepDetail, answer: Answer | null): void {
    this.answers.set(step, answer);
  }

  /** The member goes on from a step: its answer will be sent, and none of a way that was taken back. */
  leave(step: StepDetail, stepNumber: number): void {
    this.way = [...this.way.slice(0, stepNumber - 1), step];
  }

  /** Reports an answered step. */
  logResponse({ title, wizardWidget, stepId }: StepDetail, answer: Answer | null): void {
    const data = {
      text: title,
      key: wizardWidget.responseKey,
      value: answer instanceof PickedFile ? answer.toJSON() : answer,
      section: 'questions',
      responseId: stepId,
      questionnaire: this.questionnaireId,
    };
    void logData('questionnaire', data, { version: 1 });
  }

  /** Sends the answers. Never fails; they stay here, so that a refused submission can be sent again. */
  async submitData(signal: AbortSignal): Promise<QuestionnaireResponse | 'not sent' | 'no reply' | 'signed out'> {
    const send = async (data: Map<string, unknown>) => {
      if (!this.details.url || !Variables.primaryUser) return failure;
      // Without an answer they may have arrived all the same.
      return askProduct(this.details.url, readReply, { body: jsonOf(data), signal }).finally(invalidate);
    };
    try {
      return await sendUnlessStopped(signal, () => this.dataToSend(), send);
    } catch (error) {
      void LogUtils.log('submit_questionnaire', error);
      const trouble = troubleIn(error);
      if (trouble === 'signed out') return trouble;
      return trouble === 'no connection' ? offline : failure;
    }
  }

  /** The answers and the member's own data, which wins under the same key. An empty value never replaces another. */
  private async dataToSend(): Promise<Map<string, unknown>> {
    const data = new Map<string, unknown>();
    for (const step of this.way) {
      const { responseKey } = step.wizardWidget;
      const answer = this.getData(step);
      if (responseKey !== null && answer !== null) data.set(responseKey, answer);
    }
    const member = [...Object.entries(await memberFields()), ...Object.entries(basicUserParams())];
    for (const [key, value] of member) {
      if (!data.has(key) || (value !== null && value !== '')) data.set(key, value);
    }
    return data;
  }
}

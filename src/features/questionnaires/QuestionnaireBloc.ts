import { getQuestionnaire } from '../../clients/product/questionnaires';
import type {
  NextStep,
  QuestionnaireDetails,
  StepDetail,
} from '../../clients/product/questionnaires/QuestionnaireDetails';
import { callProduct } from '../../clients/product/requests';
import { basicUserParams } from '../../core/audience';
import { logData } from '../../core/log/usageLog';
import type { Result } from '../../core/models/Result';
import { parseJson } from '../../core/records';
import { Variables } from '../../core/Variables';
import { PickedFile } from '../../forms/blocks/PickedFile';
import { RequestKind } from '../../forms/flow/RequestKind';
import type { Submission } from '../../forms/flow/Submission';
import { submit } from '../../forms/flow/submit';
import { type Answer, startAnswer } from './answers';
import { memberFields } from './memberFields';
import { QuestionnaireResponse } from './QuestionnaireResponse';
import { QUESTIONNAIRE, sendAnswers } from './sendAnswers';

const FIRST_STEP = 0;

const failure = QuestionnaireResponse.fromMap({
  success: false,
  title: 'Error',
  subtitle: 'An error occured while processing your questionnaire',
  message: { data: 'Please try again later or contact support', mimeType: 'text/plain' },
});

const accepted = QuestionnaireResponse.fromMap({
  success: true,
  title: 'Success',
  subtitle: 'Questionnaire submitted',
  message: { data: 'Thank you for your submission', mimeType: 'text/plain' },
});

/** An answer in the form that conditions use. No answer is "null", several are "[Daily, Weekly]". */
function textForm(answer: Answer | null): string {
  if (Array.isArray(answer)) return `[${answer.join(', ')}]`;
  return answer !== null && typeof answer === 'object' ? answer.name : String(answer);
}

/** The first matching condition decides. If it names no step, the default one follows. */
function followingId({ conditions, stepId }: NextStep, answer: Answer | null): number | null {
  const given = textForm(answer);
  const chosen = conditions.find(({ responseValue }) => responseValue === given)?.stepId ?? -1;
  return chosen >= 0 ? chosen : stepId;
}

/** A reply that is not JSON means that the answers were accepted. */
function readReply(body: string): QuestionnaireResponse {
  let reply: unknown;
  try {
    reply = parseJson(body);
  } catch {
    return accepted;
  }
  return QuestionnaireResponse.fromMap(reply);
}

/** JSON in the order of the entries. An object would move numeric keys such as "1" to the front. */
const jsonOf = (entries: Map<string, unknown>): string =>
  `{${[...entries].map(([key, value]) => `${JSON.stringify(key)}:${JSON.stringify(value ?? null)}`).join(',')}}`;

interface Answered {
  id: string;
  title: string | null;
  url: string | null;
  answers: { key: string; answer: Answer }[];
}

/** The answers, and the member's data, which wins under the same key unless it is empty. */
async function dataToSend(answers: Answered['answers']): Promise<Map<string, unknown>> {
  const data = new Map<string, unknown>(answers.map(({ key, answer }) => [key, answer]));
  const member = [...Object.entries(await memberFields()), ...Object.entries(basicUserParams())];
  for (const [key, value] of member) {
    if (!data.has(key) || (value !== null && value !== '')) data.set(key, value);
  }
  return data;
}

const resultOf = (reply: QuestionnaireResponse): Result => ({
  status: reply.success ? 'accepted' : 'refused',
  // The phone stores the message, and a report would be long.
  message: reply.success ? null : reply.message.data,
  data: reply.toJson(),
});

const questionnaire = new RequestKind(
  QUESTIONNAIRE,
  async ({ id, title, url, answers }: Answered, request) => {
    const body = jsonOf(await dataToSend(answers));
    const save = () => callProduct(url, readReply, { body }).then(resultOf);
    return sendAnswers(request, title || id, save, resultOf(failure));
  },
  ({ id }) => id,
);

/** One member's answers to one questionnaire, shared by all its pages. */
export class QuestionnaireBloc {
  /** The steps that led here, without those that the member went back from. */
  private way: readonly StepDetail[] = [];
  /** Answers to all steps seen so far; null when unanswered. */
  private readonly answers = new Map<StepDetail, Answer | null>();

  constructor(
    private readonly questionnaireId: string,
    readonly details: QuestionnaireDetails,
  ) {}

  static async init(questionnaireId: string): Promise<QuestionnaireBloc | null> {
    return Variables.primaryUser && new QuestionnaireBloc(questionnaireId, await getQuestionnaire(questionnaireId));
  }

  /** The next step, or the first one. Null when the questionnaire lacks that step. */
  getNextStep(nextStep: NextStep | null = null, previousAnswer: Answer | null = null): StepDetail | null {
    const id = nextStep ? followingId(nextStep, previousAnswer) : FIRST_STEP;
    return this.details.stepDetails.find(({ stepId }) => stepId === id) ?? null;
  }

  /** Whether a step's button sends the answers. */
  submitsOn({ stepId }: StepDetail): boolean {
    return stepId !== null && this.details.submitOn.includes(stepId);
  }

  /** The answer to a step. At first the question's initial value. */
  getData(step: StepDetail): Answer | null {
    if (!this.answers.has(step)) this.answers.set(step, startAnswer(step.wizardWidget));
    return this.answers.get(step) ?? null;
  }

  addData(step: StepDetail, answer: Answer | null): void {
    this.answers.set(step, answer);
  }

  /** Adds a step to the path. Answers of a path that the member went back from are not sent. */
  leave(step: StepDetail, stepNumber: number): void {
    this.way = [...this.way.slice(0, stepNumber - 1), step];
  }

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

  /** What goes out: her answers on the way that she took. */
  get answered(): Answered {
    const { title, url } = this.details;
    const answers = this.way.flatMap((step) => {
      const answer = this.getData(step);
      const key = step.wizardWidget.responseKey;
      return key === null || answer === null ? [] : { key, answer };
    });
    return { id: this.questionnaireId, title, url, answers };
  }

  /** Sends the answers. They are kept, so that she can send them again after a refusal. */
  submitData(): Submission {
    return submit(questionnaire, this.answered);
  }
}

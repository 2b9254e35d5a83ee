import { randomUUID } from 'node:crypto';
import { dayFromToday } from './dates.ts';
import { outcomeOf, sleepReport } from './questionnaireReports.ts';
import { questionnaires as known, type Questionnaire } from './questionnaireTexts.ts';
import {
  below,
  type Call,
  forMembers,
  json,
  type MemberCall,
  notFound,
  open,
  type Reply,
  type Route,
} from './router.ts';
import { inWorld } from './world.ts';

export type Answers = Record<string, unknown>;

/** The latest answers, by dependant code and questionnaire. */
const answersIn = inWorld(() => new Map<string, Answers>());

const keyOf = ({ member }: MemberCall, id: string): string => `${member.code} ${id}`;

/** Questionnaires of the product back end, and the tasks on the home page. */
const productRoutes: Route[] = [
  forMembers('GET', '/v2/questionnaires/:scheme/:id', ({ params, origin }) => {
    const found = find(params.id);
    return found ? json(definition(found, `${origin}/product/answers/${params.id}`)) : notFound;
  }),
  forMembers('POST', '/answers/:id', (call) => {
    const id = call.params.id ?? '';
    if (!find(id)) return notFound;
    const answers: Answers = JSON.parse(call.body);
    answersIn(call.world).set(keyOf(call, id), answers);
    return json({ success: true, ...outcomeOf(id, answers) });
  }),
  forMembers('GET', '/answers/:id', (call) => {
    const answers = answersIn(call.world).get(keyOf(call, call.params.id ?? ''));
    return answers ? json(answers) : notFound;
  }),

  forMembers('POST', '/v1/askuser/data/:scheme', ({ origin }) =>
    json({
      title: 'Help us know you',
      description: 'Three short tasks make your score more exact',
      items: tasks.map((task) => ({
        ...task,
        action: `/questionnaire-page-v2?questionnaireId=${task.id}`,
        statusUrl: `${origin}/product/askuser/status/${task.id}`,
      })),
    }),
  ),
  forMembers('GET', '/askuser/status/:id/:user', (call) =>
    json({ status: answersIn(call.world).has(keyOf(call, call.params.id ?? '')) ? 'done' : 'open' }),
  ),
];

const tasks = [
  { id: 'lifestylequestionbot', title: 'Tell us how you live', required: true },
  { id: '2022phq9bot', title: 'Tell us how you feel', required: true },
  { id: 'sleepcheck', title: 'Get your sleep report', required: false },
];

function find(id = ''): Questionnaire | undefined {
  return Object.hasOwn(known, id) ? known[id] : undefined;
}

function definition({ title, steps, submitOn }: Questionnaire, url: string) {
  const stepDetails = steps.map(({ widget, button, next, branches = {}, ...texts }, stepId) => ({
    ...texts,
    stepId,
    wizardWidget: widget,
    nextStep: {
      nextButtonLabel: button ?? 'Next',
      stepId: next ?? stepId + 1,
      conditions: Object.entries(branches).map(([responseValue, id]) => ({ responseValue, stepId: id })),
    },
  }));
  return { title, url, submitOn, stepDetails };
}

/** The service for the questionnaires of chat bots. It lists them and evaluates the answers. */
const serviceRoutes: Route[] = [
  open('GET', '/token', () => json(serviceToken)),
  open('GET', '/v3/questionnaires/:scheme', listQuestionnaires),
  forMembers('POST', '/questionnaires/:name/response/:scheme', evaluate),
];

const serviceToken = randomUUID();

function listQuestionnaires({ headers, origin }: Call): Reply {
  if (headers.authorization !== `Bearer ${serviceToken}`) return json({ error: 'Unknown token' }, 401);
  const data = [
    { id: 1, title: 'Sleep', description: 'How well do you sleep?', url: `${origin}/product/bot/sleep` },
    { id: 2, title: 'Back pain', description: 'How is your back?', url: `${origin}/product/bot/back` },
  ];
  const since = Date.parse(dayFromToday(-40));
  return json({
    data: data.map((entry) => ({ ...entry, imageUrl: null, isActive: 1, organisationId: 1, timestamp: since })),
  });
}

function evaluate(call: MemberCall): Reply {
  const { data }: { data: Answers } = JSON.parse(call.body);
  const name = call.params.name ?? '';
  answersIn(call.world).set(keyOf(call, name), data);
  return json({
    patientId: call.member.uniqueId,
    assessmentId: randomUUID(),
    code: 200,
    message: 'Saved',
    success: true,
    results: name === 'sleep' ? [sleepResult({ firstName: call.member.firstName, ...data })] : [],
  });
}

function sleepResult(answers: Answers) {
  const report = sleepReport(answers).toString('base64');
  // This service encodes PDFs in base64 twice.
  return { resultName: 'Your sleep', dataType: 'PDF', data: Buffer.from(report).toString('base64') };
}

export const questionnaires: Route[] = [...below('/product', productRoutes), ...below('/questions', serviceRoutes)];

import { type LocalBackend, startLocalBackend } from './index.ts';
import { questionnaires } from './questionnaireTexts.ts';

let backend: LocalBackend;
beforeAll(async () => {
  backend = await startLocalBackend();
});
afterAll(() => backend.stop());

async function signIn(userName: string, dependantCode: string) {
  const form = new URLSearchParams({ username: userName, password: 'Protea-2027', dependantCode });
  const reply = await fetch(`${backend.url}/legacy/kelo/v2/velt/user/auth`, { method: 'POST', body: form });
  return { authorization: JSON.parse((await reply.json()).response).keloToken };
}

test.each(Object.entries(questionnaires))('every path through %s reaches a step that submits', (_, questionnaire) => {
  const { steps, submitOn } = questionnaire;
  const open = [0];
  const reached = new Set(open);
  for (const id of open) {
    const step = steps[id];
    expect(step).toBeDefined();
    if (!step || submitOn.includes(id)) continue;
    for (const following of [step.next ?? id + 1, ...Object.values(step.branches ?? {})]) {
      if (!reached.has(following)) open.push(following);
      reached.add(following);
    }
  }
  expect(reached.size).toBe(steps.length);
});

test('returns answers only to the member who gave them, and marks the task as done', async () => {
  const [naledi, themba] = [await signIn('naledi', '00'), await signIn('themba', '01')];
  const answers = `${backend.url}/product/answers/2022phq9bot`;
  await fetch(answers, { method: 'POST', headers: naledi, body: JSON.stringify({ mood: 'Good' }) });
  expect(await (await fetch(answers, { headers: naledi })).json()).toEqual({ mood: 'Good' });
  expect((await fetch(answers, { headers: themba })).status).toBe(404);

  const { items } = await (
    await fetch(`${backend.url}/product/v1/askuser/data/tsy`, { method: 'POST', headers: naledi })
  ).json();
  const states = items.map(({ statusUrl }: { statusUrl: string }) =>
    fetch(`${statusUrl}/42?nonce=1`, { headers: naledi }).then((reply) => reply.json()),
  );
  expect(await Promise.all(states)).toEqual([{ status: 'open' }, { status: 'done' }, { status: 'open' }]);
});

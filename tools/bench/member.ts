/** Signs in as the principal member. Returns a function that sends requests. */
export async function signIn(url: string) {
  const form = new URLSearchParams({ username: 'naledi', password: 'Protea-2027', dependantCode: '00' });
  const reply = await fetch(`${url}/legacy/kelo/v2/velt/user/auth`, { method: 'POST', body: form });
  const { keloToken: authorization } = JSON.parse((await reply.json()).response);
  return async (path: string, body?: string) =>
    (await fetch(url + path, { method: body ? 'POST' : 'GET', headers: { authorization }, body })).json();
}

/** Plans replies of the local back end. Without any it removes all plans. */
export async function plan(url: string, ...replies: { path: string; body?: unknown; delay?: number }[]): Promise<void> {
  await fetch(`${url}/local/replies`, { method: 'POST', body: JSON.stringify(replies) });
}

export const repeated = <T>(list: T[], length: number): T[] =>
  Array.from({ length }, (_, index) => list[index % list.length] as T);

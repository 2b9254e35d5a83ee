import { type Call, json, open, type Reply, type Route } from './router.ts';

export type Form = Record<string, string | undefined>;

interface Refusal {
  error: string;
}

/** A route of the legacy back end: a form post with a text as the reply. The text may be JSON. */
export function operation(path: string, answer: (form: Form, call: Call) => string | Refusal): Route {
  return open('POST', path, (call): Reply => {
    const outcome = answer(Object.fromEntries(new URLSearchParams(call.body)), call);
    return json(typeof outcome === 'string' ? { response: outcome } : outcome);
  });
}

export function refusal(error: string): Refusal {
  return { error };
}

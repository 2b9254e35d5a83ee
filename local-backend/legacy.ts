import { type Call, json, open, type Reply, type Route } from './router.ts';

export type Form = Record<string, string | undefined>;

interface Refusal {
  error: string;
}

/** An operation of the legacy back end: a form post, answered with a text, which may hold JSON itself. */
export function operation(path: string, answer: (form: Form, call: Call) => string | Refusal): Route {
  return open('POST', path, (call): Reply => {
    const outcome = answer(Object.fromEntries(new URLSearchParams(call.body)), call);
    return json(typeof outcome === 'string' ? { response: outcome } : outcome);
  });
}

export function refusal(error: string): Refusal {
  return { error };
}

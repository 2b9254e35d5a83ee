import { forMembers, json, type MemberCall, notFound, type Reply, type Route } from './router.ts';

// Hosts in the administrator's identifiers. The same values are in `.env`.
export const EXTENSION_BASE = 'http://administrator.kelo.example';
export const DATA_SYSTEM_BASE = 'https://data.administrator.kelo.example';
export const REGISTER_BASE = 'http://register.kelo.example';

/** A route below `/memberships/…`. Replies with 404 for any other membership. */
export function forMembership(method: string, path: string, answer: (call: MemberCall) => Reply): Route {
  return forMembers(method, `/memberships/:scheme/:memberNumber${path}`, (call) =>
    call.params.memberNumber === call.world.membership.number ? answer(call) : notFound,
  );
}

/** The administrator's reply for "not found". */
export const unknown = json({ Response: { resultCode: 404 } });

export function accepted(): Reply {
  return json({ Response: { resultCode: 200, status: 200, description: 'Accepted', referenceNo: 'R100001' } });
}

export function refused(reason: string, status = 200): Reply {
  return json({ Response: { resultCode: 422, status: 422, description: 'Not accepted', stackTrace: reason } }, status);
}

import { forMembers, json, type MemberCall, notFound, type Reply, type Route } from './router.ts';

// Hosts under which the administrator names things, the same as in `.env`.
export const EXTENSION_BASE = 'http://administrator.kelo.example';
export const DATA_SYSTEM_BASE = 'https://data.administrator.kelo.example';
export const REGISTER_BASE = 'http://register.kelo.example';

/** A route of the administrator below one membership; another membership than the family's is not found. */
export function forMembership(method: string, path: string, answer: (call: MemberCall) => Reply): Route {
  return forMembers(method, `/memberships/:scheme/:memberNumber${path}`, (call) =>
    call.params.memberNumber === call.world.membership.number ? answer(call) : notFound,
  );
}

/** The administrator does not know what was asked for. */
export const unknown = json({ Response: { resultCode: 404 } });

export function accepted(): Reply {
  return json({ Response: { resultCode: 200, status: 200, description: 'Accepted', referenceNo: 'R100001' } });
}

export function refused(reason: string, status = 200): Reply {
  return json({ Response: { resultCode: 422, status: 422, description: 'Not accepted', stackTrace: reason } }, status);
}

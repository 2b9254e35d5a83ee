import { Api } from '../../core/http/Api';
import type { HttpFields } from '../../core/http/http';
import type { Result } from '../../core/models/Result';
import { settle } from '../settle';
import { resultOf } from './resultOf';

/** Makes the scheme invite a doctor to take video calls. */
export const inviteDoctor = (doctor: HttpFields): Promise<Result> =>
  settle('doctor_invite', () => Api.call('doctor-invite', doctor).then((reply) => resultOf(reply)));

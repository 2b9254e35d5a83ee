import { Api } from '../../core/http/Api';
import { Specialty } from '../../core/models/Specialty';
import { recordsFromJson } from '../../core/records';
import { parseReply } from '../call';

/** The specialties of the doctors whom a member can call or book. */
export const getSpecialties = async (): Promise<Specialty[]> =>
  parseReply((await Api.apiPost('specialties/v2')) ?? '', (body) => recordsFromJson(Specialty, body));

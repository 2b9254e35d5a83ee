import { Api } from '../../core/http/Api';
import { Specialty } from '../../core/models/Specialty';
import { recordsFromJson } from '../../core/records';
import { understand } from '../ask';

/** The specialties of the doctors whom a member can call or book. */
export const getSpecialties = async (): Promise<Specialty[]> =>
  understand((await Api.apiPost('specialties/v2')) ?? '', (body) => recordsFromJson(Specialty, body));

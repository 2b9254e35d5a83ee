import { Api } from '../../core/http/Api';

/**
 * Whether a user name is taken. Without an answer it counts as free, because the registration itself refuses a taken
 * name.
 */
export async function searchUsernameFromAPI(query: string): Promise<boolean> {
  const reply = await Api.apiPost('user/search', { query }).catch(() => null);
  return Number(reply) === 1;
}

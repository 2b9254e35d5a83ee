import { Api } from '../../core/http/Api';

/** Whether a user name is taken. No answer stops nobody: the registration itself refuses a name that is taken. */
export async function searchUsernameFromAPI(query: string): Promise<boolean> {
  const reply = await Api.apiPost('user/search', { query }).catch(() => null);
  return Number(reply) === 1;
}

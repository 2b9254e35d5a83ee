import { deviceInfo } from '../../core/deviceInfo';
import type { HttpFields } from '../../core/http/http';
import { User } from '../../core/models/User';
import type { KeyMap } from '../../core/records';
import { formatUserToServer } from './userAdapter';

export async function loginForm({ username, password1, ...answers }: HttpFields): Promise<HttpFields> {
  return {
    ...answers,
    DeviceInfo: await deviceInfo(),
    param1: answers.emailAddress ?? null,
    param2: password1 ?? null,
    param3: 'Email',
    silentLogin: '0',
  };
}

export interface Registration {
  isUpdate?: boolean;
  otp?: string | null;
}

/** Without a type of account (`userType`) the person gets an account of her own: type 0. */
export function registrationForm(answers: KeyMap, { isUpdate = false, otp = null }: Registration): HttpFields {
  const user = User.fromMap({ ...answers, userType: answers.userType ?? 0, password: answers.password1 ?? null });
  const form = formatUserToServer(user);
  // The app knows only the first word of a first name. An update must not shorten the account's name to it.
  if (isUpdate && !user.firstName) form.Name = null;
  const fields = Object.entries(form).map(([key, value]) => [key, value === null ? null : String(value)]);
  return { ...Object.fromEntries(fields), otp };
}

const entities: Readonly<Record<string, string>> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&apos;',
};

/** The back end puts user name and password into XML without escaping them. */
export const escapeXml = (text: string): string => text.replace(/[&<>"']/g, (character) => entities[character] ?? '');

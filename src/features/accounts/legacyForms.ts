import { deviceInfo } from '../../core/deviceInfo';
import type { Fields } from '../../core/http/http';
import { User } from '../../core/models/User';
import type { KeyMap } from '../../core/records';
import { formatUserToServer } from './userAdapter';

/** What the legacy back end wants for a sign-in with e-mail address and password. */
export async function loginForm({ username, password1, ...answers }: Fields): Promise<Fields> {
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
  /** Changes an account that exists. */
  isUpdate?: boolean;
  otp?: string | null;
}

/** The captured person as form fields. A person without a type of account opens one of their own. */
export function registrationForm(answers: KeyMap, { isUpdate = false, otp = null }: Registration): Fields {
  const user = User.fromMap({ ...answers, userType: answers.userType ?? 0, password: answers.password1 ?? null });
  const form = formatUserToServer(user);
  // The app knows only the first word of a first name; an update must not cut the account's name down to it.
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

/** The administrator's sign-in puts these texts into XML as they come. */
export const escapeXml = (text: string): string => text.replace(/[&<>"']/g, (character) => entities[character] ?? '');

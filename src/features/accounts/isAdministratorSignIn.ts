import { configuration } from '../../core/Variables';

/** Some editions sign in at the scheme's administrator, the others with an account of the app or by single sign-on. */
export function isAdministratorSignIn(): boolean {
  const { useSingleSignOn, authMode } = configuration();
  return !useSingleSignOn && authMode === 'soap';
}

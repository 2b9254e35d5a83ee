import { configuration } from '../../core/Variables';

/** Some editions sign in with the scheme's administrator, others with an account of the app or single sign-on. */
export function isAdministratorSignIn(): boolean {
  const { useSingleSignOn, authMode } = configuration();
  return !useSingleSignOn && authMode === 'soap';
}

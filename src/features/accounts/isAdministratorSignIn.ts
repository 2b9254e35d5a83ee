import { configuration } from '../../core/Variables';

/** Some editions sign in at the scheme's administrator, the others with an account of the app. */
export const isAdministratorSignIn = (): boolean => configuration().authMode === 'soap';

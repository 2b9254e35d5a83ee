/** With what the pages of the single sign-on close: the person has shown who they are, and the app can let them in. */
export interface SignInResult {
  /** For the identity service. */
  token: string;
  email: string;
  password: string;
}

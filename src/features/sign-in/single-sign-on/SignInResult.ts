/** The pages of the single sign-on close with this. `openApp` follows. */
export interface SignInResult {
  /** For the identity service. */
  token: string;
  email: string;
  password: string;
}

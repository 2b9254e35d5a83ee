/** Other browser windows that share the app's stores. */
export interface OtherTabs {
  /** Signs out the member in all other windows, because the stores hold only one member. */
  signOut(): void;
}

export const otherTabs: OtherTabs = { signOut: () => {} };

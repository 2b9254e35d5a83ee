/** Other windows with the same stores. Only browsers have them. */
export interface OtherTabs {
  /** The stores hold one member: whoever is signed in in another window is signed out there. */
  signOut(): void;
}

export const otherTabs: OtherTabs = { signOut: () => {} };

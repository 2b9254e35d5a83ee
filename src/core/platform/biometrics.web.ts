import type { Biometrics } from './biometrics';

/** Browsers create passkeys only for host names, not for addresses like 127.0.0.1. */
const hasName = (): boolean => /[a-z]/i.test(window.location.hostname);

async function hasHardware(): Promise<boolean> {
  if (!hasName() || !('PublicKeyCredential' in window)) return false;
  return PublicKeyCredential.isUserVerifyingPlatformAuthenticatorAvailable();
}

/** The browser checks the person before it creates a passkey. The passkey isn't used, and the next one replaces it. */
async function makeKey(): Promise<boolean> {
  const name = window.location.hostname;
  const key = await navigator.credentials.create({
    publicKey: {
      challenge: crypto.getRandomValues(new Uint8Array(32)),
      rp: { name },
      user: { id: Uint8Array.of(1), name, displayName: name },
      pubKeyCredParams: [-7, -257].map((alg) => ({ type: 'public-key', alg })),
      authenticatorSelection: {
        authenticatorAttachment: 'platform',
        residentKey: 'required',
        userVerification: 'required',
      },
    },
  });
  return key !== null;
}

/** The device's own check by finger, face or code. */
export const biometrics: Biometrics = {
  hasHardware,
  enrolledKinds: async () => ((await hasHardware()) ? ['fingerprint'] : []),
  authenticate: () => makeKey().catch(() => false),
};

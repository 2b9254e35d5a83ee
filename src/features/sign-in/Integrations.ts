import { isVeltUser } from '../../clients/legacy/isVeltUser';
import { saveUserOrganisation } from '../../clients/legacy/UserOrganisation';
import { Organisation } from '../../clients/product/Organisation';
import { nullOnError } from '../../core/log/nullOnError';
import type { Holder } from '../../core/memberNumber';
import { User } from '../../core/models/User';
import { configuration, Variables } from '../../core/Variables';

export const Orvalis = {
  /** The administrator's last message. Shown beside the field of the one-time PIN. */
  otpMessage: null as string | null,

  async isMember(holder: Holder, id: string): Promise<boolean> {
    const { valid, message } = await isVeltUser(holder, id);
    Orvalis.otpMessage = message;
    return valid;
  },
};

export const Integrations = {
  /** Null when the person is no member, and in editions without this check. */
  async check(holder: Holder, id: string, idNumber: string): Promise<User | null> {
    if (!configuration().checkIntegrations) return null;
    const isMember = await Orvalis.isMember(holder, id);
    return isMember ? new User({ memberNumber: holder.memberNumber, idNumber }) : null;
  },

  /** Links a new user to the scheme's organisation. Needn't be awaited. */
  async save(): Promise<void> {
    const { primaryUser } = Variables;
    if (!primaryUser) return;
    const scheme = configuration().scheme?.toLowerCase();
    const organisations = await nullOnError(null, Organisation.getOrganisations);
    const own = organisations?.find(({ code }) => code !== null && code.toLowerCase() === scheme);
    if (own?.organisationId) {
      const { memberNumber, id } = primaryUser;
      await saveUserOrganisation(memberNumber, own.organisationId, String(id));
    }
  },
};

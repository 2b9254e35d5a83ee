import type { User } from '../../core/models/User';

/** "OTP sent to ******0000" */
export const sentTo = ({ mobileNumber }: User): string =>
  `OTP sent to ${(mobileNumber ?? '').slice(-4).padStart(10, '*')}`;

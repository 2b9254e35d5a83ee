import { launchOutsideApp } from '../../core/launchOutsideApp';
import { configuration } from '../../core/Variables';

const SUBJECT = 'I would like some assistance please';

/** Opens the phone's mail app on a letter to the support team. */
export const sendEmail = (): Promise<void> =>
  launchOutsideApp(
    `send-email: ${SUBJECT}`,
    `mailto:${configuration().supportEmail ?? ''}?subject=${encodeURIComponent(SUBJECT)}`,
  );

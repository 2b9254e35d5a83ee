import { launchOutsideApp } from '../../core/launchOutsideApp';
import { configuration } from '../../core/Variables';

const SUBJECT = 'I would like some assistance please';

export const sendEmail = (): Promise<void> =>
  launchOutsideApp(
    `send-email: ${SUBJECT}`,
    `mailto:${configuration().supportEmail ?? ''}?subject=${encodeURIComponent(SUBJECT)}`,
  );

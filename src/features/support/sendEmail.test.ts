import type { Config } from '../../core/config/Config';
import { links } from '../../core/platform/links';
import { Variables } from '../../core/Variables';
import { sendEmail } from './sendEmail';

test('opens a mailto link with an encoded subject', async () => {
  Variables.config = { supportEmail: 'support@kelo.example' } as Config;
  const open = jest.spyOn(links, 'open').mockResolvedValue();
  await sendEmail();
  expect(open).toHaveBeenCalledWith(
    'mailto:support@kelo.example?subject=I%20would%20like%20some%20assistance%20please',
  );
});

import type { Config } from '../core/config/Config';
import { User } from '../core/models/User';
import { cloud } from '../core/platform/cloud';
import { identity, notifyMemberChange } from '../core/session';
import { decodeBase64 } from '../core/utils';
import { Variables } from '../core/Variables';
import { supportUrl } from './supportUrl';

test('the address of the support chat holds the member and the settings for members or visitors', () => {
  const logged = jest.spyOn(cloud, 'logEvent');
  const group = (topic: string) => ({ baseUrl: 'https://support', topic });
  const rorezuConfig = { authenticated: group('Zoë'), default: group('visitor') };
  Variables.config = { rorezuConfig } as unknown as Config;
  const told = () => {
    const [page, payload] = supportUrl()?.split('?p=') ?? [];
    return [page, decodeBase64(payload ?? '')];
  };

  Variables.primaryUser = new User({ memberNumber: '1' });
  identity.dependantCode = '00';
  expect(told()).toEqual(['https://support', '{"topic":"Zoë","parameters":{"MemberNumber":"1","DependentCode":"00"}}']);
  // The address holds the member, so it isn't for the usage log.
  expect(logged).not.toHaveBeenCalled();
  notifyMemberChange();
  expect(told()).toEqual([
    'https://support',
    '{"topic":"visitor","parameters":{"MemberNumber":"","DependentCode":""}}',
  ]);
});

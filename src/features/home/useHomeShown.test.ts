import { renderHook, waitFor } from '@testing-library/react-native';
import { homeShown } from '../../core/appEvents';
import type { Config } from '../../core/config/Config';
import { User } from '../../core/models/User';
import { Variables } from '../../core/Variables';
import { useHomeShown } from './useHomeShown';

test.each([
  ['/home', 'v1', ['medicine_reminders', 'last_conversation', 'repeat_refusals']],
  ['/home', 'v2', ['medicine_reminders', 'repeat_refusals']],
  ['/home', 'v5/get/feed/tsy/offer', ['repeat_refusals']],
  ['/medical-aid', 'v1', ['repeat_refusals']],
] as const)('with %s and version %s, the home starts %j', async (home, mainPage, expected) => {
  Variables.config = { version: { mainPage } } as unknown as Config;
  Variables.primaryUser = new User({ id: 42 });
  const started: string[] = [];
  for (const name of ['medicine_reminders', 'last_conversation', 'repeat_refusals'] as const)
    homeShown.add(name, async () => started.push(name));
  await renderHook(() => useHomeShown(home));
  await waitFor(() => expect(started).toEqual(expected));
});

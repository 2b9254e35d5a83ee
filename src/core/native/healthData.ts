import { Constants } from '../Constants';
import { DateUtil } from '../dates';
import { type Health, health } from '../platform/health';
import { slots } from '../slots';
import type { HealthPlatform, HealthProvider } from './healthRecords';

let platform: HealthPlatform | null = null;

function available(): Health {
  if (!health?.isAvailable()) throw new Error('Health data is not available');
  return health;
}

/** Four weeks by the day. A delivery that was missed is made good by the next one. */
const period = (): Date => DateUtil.getMidnight(Date.now() - Constants.month);

/** The phone's health data, and the way that it takes to the health-data platform. */
export const healthData = {
  requestPermission: async (): Promise<void> => available().requestPermission(),
  openApp: async (): Promise<void> => available().openApp(),
  register: (provider: HealthProvider): Promise<void> => slots.registerHealthProvider(provider),

  async connect(to: HealthPlatform): Promise<void> {
    platform = to;
  },

  async sync({ clientProfileCode }: HealthProvider): Promise<void> {
    if (!platform) throw new Error('The health-data platform is not connected');
    await slots.sendHealthData(platform, clientProfileCode, await available().read(period()));
  },
};

import { list, parseJson, text } from '../../core/records';
import { SecureData } from '../../core/stores/SecureData';

const KEY = 'dismissedConsents';

/** The policies that the member has dismissed on this phone. */
export const dismissedConsents = {
  async read(): Promise<(string | null)[]> {
    const stored = await SecureData.getData(KEY);
    return stored === null ? [] : (list(text).read(parseJson(stored, KEY), KEY) ?? []);
  },

  async add(name: string): Promise<void> {
    await SecureData.saveData(KEY, JSON.stringify([...(await dismissedConsents.read()), name]));
  },
};

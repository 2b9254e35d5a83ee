import manifest from '#edition/build.json';
import { DeviceData } from '../models/DeviceData';
import type { Device } from './device';

const [version = '', build = ''] = manifest.version.split('+');

export const device: Device = {
  app: { name: manifest.applicationId, version, build },
  describe: async () => ({
    line: 'Browser',
    data: new DeviceData({ model: 'Browser', manufacturer: '', os: 'Web', osVersion: '', id: '' }),
  }),
  isRooted: async () => false,
};

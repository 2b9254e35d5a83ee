import { LogUtils } from '../../core/log/LogUtils';
import { anything, nested, own, record, required, text } from '../../core/records';
import { configuration } from '../../core/Variables';
import { KeloIcons } from '../../kit/icons/KeloIcons';

class Entry extends record({ label: required(text), icon: anything, path: required(text) }) {}

export interface HomeTab {
  label: string;
  /** One of `icons`. */
  icon: number;
  /** A route of the app, or the path of a feed. */
  path: string;
}

function readTab(entry: unknown, index: number): HomeTab[] {
  const where = `navigation.bottom[${index}]`;
  try {
    const { label, icon, path } = required(nested(Entry)).read(entry, where);
    if (!KeloIcons[Number(icon)]) void LogUtils.log('config', `${where}: no icon is numbered ${icon}`);
    return [{ label, icon: Number(icon), path }];
  } catch (error) {
    void LogUtils.log('config', error);
    return [];
  }
}

/** The tabs that the edition names. One that cannot be read is left out. */
export function navigationTabs(): HomeTab[] {
  const entries = own(configuration().navigation, 'bottom');
  return Array.isArray(entries) ? entries.flatMap(readTab) : [];
}

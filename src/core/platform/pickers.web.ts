import type { LocalFile } from './files';
import type { Pickers } from './pickers';

const pick = (settings: { accept: string; multiple?: boolean; capture?: string }): Promise<LocalFile[]> =>
  new Promise((resolve) => {
    const input = Object.assign(document.createElement('input'), { type: 'file', ...settings });
    const picked = () => Array.from(input.files ?? [], (file) => ({ name: file.name, uri: URL.createObjectURL(file) }));
    input.onchange = () => resolve(picked());
    input.oncancel = () => resolve([]);
    input.click();
  });

export const pickers: Pickers = {
  documents: (types, { several = false } = {}) => pick({ accept: types.join(), multiple: several }),

  /** Without a camera "capture" is ignored, and the member can choose a file. */
  async picture(source) {
    const [picture] = await pick({ accept: 'image/*', ...(source === 'camera' && { capture: 'environment' }) });
    return picture ?? null;
  },
};

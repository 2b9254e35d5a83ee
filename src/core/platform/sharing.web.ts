import type { LocalFile } from './files';
import type { Sharing } from './sharing';

async function share(data: ShareData): Promise<void> {
  try {
    await navigator.share(data);
  } catch (error) {
    const isCancelled = error instanceof DOMException && error.name === 'AbortError';
    if (!isCancelled) throw error;
  }
}

const download = ({ name, uri }: LocalFile): void =>
  Object.assign(document.createElement('a'), { href: uri, download: name }).click();

/** Browsers without a share sheet open an e-mail with the text, or download the file. */
export const sharing: Sharing = {
  async text(text) {
    if (typeof navigator.share === 'function') await share({ text });
    else window.location.href = `mailto:?body=${encodeURIComponent(text)}`;
  },

  async file(file, { mimeType, text }) {
    const contents = await (await fetch(file.uri)).blob();
    const data = { text, files: [new File([contents], file.name, { type: mimeType })] };
    if (navigator.canShare?.(data)) await share(data);
    else download(file);
  },
};

import { useEffect, useEffectEvent, useState } from 'react';
import Pdf from 'react-native-pdf';
import { files } from './files';
import type { PdfViewProps } from './pdf.types';

export function PdfView({ file, onLoaded, onFailed }: PdfViewProps) {
  const [uri, setUri] = useState<string | null>(null);
  const fail = useEffectEvent(onFailed);
  useEffect(() => {
    // The native viewer reads only files.
    files.write(file.name, file.bytes).then(
      (written) => setUri(written.uri),
      () => fail(),
    );
  }, [file]);
  if (uri === null) return null;
  return (
    <Pdf
      source={{ uri }}
      fitPolicy={0}
      onLoadComplete={onLoaded}
      onError={onFailed}
      // The page has its own background and spinner.
      renderActivityIndicator={() => <></>}
      style={{ flex: 1, backgroundColor: 'transparent' }}
    />
  );
}

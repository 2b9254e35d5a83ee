import Share from 'lucide-react-native/icons/share';
import ZoomIn from 'lucide-react-native/icons/zoom-in';
import ZoomOut from 'lucide-react-native/icons/zoom-out';
import { type ReactElement, useState } from 'react';
import { Platform } from 'react-native';
import { shareFile } from '../../core/files/share';
import type { FileDetails } from '../../core/models/FileDetails';
import { Nav } from '../../core/Nav';
import { PdfView } from '../../core/platform/pdf';
import { getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { AppBarWidget } from '../AppBarWidget';
import { WideButtonPrimarySolid } from '../buttons/WideButtonPrimarySolid';
import { IconButton } from '../IconButton';
import { LoadState, useLoaded } from '../Load';
import { Page } from '../Page';
import { hasShared } from './hasShared';

interface Props {
  title: string;
  /** The document, if it is loaded already. */
  fileDetails?: FileDetails | null;
  /** Loads the document otherwise. */
  loader?: () => Promise<FileDetails | null>;
  /** Shown while it loads. */
  waiting?: string;
  /** Shown instead of a document that can't be displayed. Without it the member can retry. */
  fallback?: ReactElement;
}

/** Shows a document, with a button to share it. */
export function PDFPage({ title, fileDetails = null, loader, waiting, fallback }: Props) {
  const [file, load] = useLoaded(async () => (loader ? loader() : fileDetails), null, 'once');
  const [isEnlarged, setEnlarged] = useState(false);
  const [drawing, setDrawing] = useState<'loading' | 'done' | 'failed'>('loading');
  const isThere = typeof file !== 'string';
  const state = isThere ? drawing : file;
  const retry = () => {
    setDrawing('loading');
    load();
  };

  if (state !== 'loading' && state !== 'done' && fallback) return fallback;
  const zoom = isThere && Platform.OS === 'web' && (
    <IconButton
      icon={isEnlarged ? ZoomOut : ZoomIn}
      label={isEnlarged ? 'Smaller' : 'Larger'}
      color={getColor('appBarWidget', 'color5')}
      onPress={() => setEnlarged(!isEnlarged)}
    />
  );
  // There from the start, so that the document doesn't move when it comes.
  const shareButton = (isThere || file === 'loading') && (
    <WideButtonPrimarySolid
      icon={Share}
      label={getString().share}
      enabled={isThere}
      onPress={() => isThere && void hasShared(() => shareFile(file))}
    />
  );
  const appBar = (
    <AppBarWidget title={title} backgroundColor={getColor('PDFPage', 'color1')} showHelpButton={false} actions={zoom} />
  );
  return (
    <Page scrolls={false} flush background={getColor('PDFPage', 'color5')} appBar={appBar} pinned={shareButton}>
      {isThere && drawing !== 'failed' && (
        <PdfView
          file={file}
          zoom={isEnlarged ? 2 : 1}
          onLoaded={() => setDrawing('done')}
          onFailed={() => setDrawing('failed')}
        />
      )}
      {state !== 'done' && <LoadState isText state={state} onRetry={retry} text={waiting} />}
    </Page>
  );
}

PDFPage.nav = (title: string, fileDetails: FileDetails): void => {
  void Nav.push('/document', <PDFPage title={title} fileDetails={fileDetails} />);
};

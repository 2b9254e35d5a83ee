import Share from 'lucide-react-native/icons/share';
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { shareFile } from '../../core/files/share';
import type { FileDetails } from '../../core/models/FileDetails';
import { Nav } from '../../core/Nav';
import { PdfView } from '../../core/platform/pdf';
import { getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { AppBarWidget } from '../AppBarWidget';
import { IconButton } from '../IconButton';
import { BusyOverlay } from '../loading/BusyOverlay';
import { Page } from '../Page';
import { AlertPage } from '../prompts/AlertPage';
import { Notice } from '../prompts/Notice';
import { fill } from '../theme/layout';

interface Props {
  title: string;
  /** The document, when it is at hand. */
  fileDetails?: FileDetails | null;
  /** Else the way to get it. */
  loader?: () => Promise<FileDetails | null>;
}

async function share(file: FileDetails): Promise<void> {
  try {
    await shareFile(file);
  } catch {
    const { ok, tryAgainContactSupport } = getString();
    await AlertPage.show('', tryAgainContactSupport, [ok], { success: false });
  }
}

/** A page that shows a document, and shares it. */
export function PDFPage({ title, fileDetails = null, loader }: Props) {
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  const [file, setFile] = useState<FileDetails | null>(null);
  const load = useEffectEvent(async () => (loader ? loader() : fileDetails));
  useEffect(() => {
    if (state !== 'loading') return;
    let isWaiting = true;
    load()
      .then((loaded) => isWaiting && (loaded ? setFile(loaded) : setState('failed')))
      .catch(() => isWaiting && setState('failed'));
    return () => {
      isWaiting = false;
    };
  }, [state]);
  const retry = () => {
    setFile(null);
    setState('loading');
  };

  const white = getColor('appBarWidget', 'color5');
  const actions = file && (
    <IconButton icon={Share} label={getString().share} color={white} onPress={() => void share(file)} />
  );
  const appBar = (
    <AppBarWidget
      title={title}
      backgroundColor={getColor('PDFPage', 'color1')}
      showHelpButton={false}
      actions={actions}
    />
  );
  return (
    <Page scrolls={false} flush background={getColor('PDFPage', 'color5')} appBar={appBar}>
      {state === 'failed' ? (
        <Notice onRetry={retry} />
      ) : (
        <View style={fill}>
          {file && <PdfView file={file} onLoaded={() => setState('shown')} onFailed={() => setState('failed')} />}
          {state === 'loading' && <BusyOverlay />}
        </View>
      )}
    </Page>
  );
}

/** Opens a document under its title as the page's name. */
PDFPage.nav = (title: string, fileDetails: FileDetails): void => {
  void Nav.push(`/${title}`, <PDFPage title={title} fileDetails={fileDetails} />);
};

import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Constants } from '../../core/Constants';
import type { FileDetails } from '../../core/models/FileDetails';
import { Nav, usePage } from '../../core/Nav';
import { files, type LocalFile } from '../../core/platform/files';
import { getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { AppBarWidget } from '../AppBarWidget';
import { WideButtonPrimarySolid } from '../buttons/WideButtonPrimarySolid';
import { Page } from '../Page';
import { LoadFailed } from '../prompts/LoadFailed';
import { hasShared } from './hasShared';

interface Props {
  file: LocalFile | null;
  title: string;
  buttonTitle: string;
  /** The page then closes, unless it returned or resolved to false. */
  callback: () => unknown;
}

/** Shows a picture with one button below. */
export function ImageViewPage({ file, title, buttonTitle, callback }: Props) {
  const { close } = usePage();
  const [hasFailed, setFailed] = useState(false);
  const isThere = file && !hasFailed;
  const confirm = async () => {
    if ((await callback()) !== false) close();
  };
  const appBar = (
    <AppBarWidget title={title} backgroundColor={getColor('ImageViewPage', 'color1')} showHelpButton={false} />
  );
  return (
    <Page
      scrolls={false}
      appBar={appBar}
      pinned={isThere && <WideButtonPrimarySolid label={buttonTitle} onPress={() => void confirm()} />}
    >
      {hasFailed && <LoadFailed />}
      {isThere && (
        <View style={styles.content}>
          <Image
            source={{ uri: file.uri }}
            accessible
            role="img"
            aria-label={title}
            resizeMode="contain"
            onError={() => setFailed(true)}
            style={[styles.picture, { maxHeight: Constants.maxWidth }]}
          />
        </View>
      )}
    </Page>
  );
}

/** Opens a picture, with a button that shares it. */
ImageViewPage.nav = async (details: FileDetails, title: string, share: () => Promise<unknown>): Promise<void> => {
  const file = await files.write(details.name, details.bytes);
  const page = { file, title, buttonTitle: getString().share, callback: () => hasShared(share) };
  void Nav.push('/picture', <ImageViewPage {...page} />);
};

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20, paddingVertical: 20 },
  picture: { flex: 1, width: '100%' },
});

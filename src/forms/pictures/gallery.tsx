import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { openFileExplorer } from '../../core/files/openFileExplorer';
import { share, shareFile, sharePicture } from '../../core/files/share';
import { files, type LocalFile } from '../../core/platform/files';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';
import type { Example } from '../../kit/gallery/Example';
import { Text } from '../../kit/Text';
import { getCroppedImage } from './getCroppedImage';

function Cropped() {
  const [picture, setPicture] = useState<LocalFile | null>(null);
  const send = async (file: LocalFile) =>
    sharePicture({ name: file.name, extension: 'jpg', bytes: await files.read(file) }, 'Look', 'image/jpeg');
  const crop = (circleShape: boolean) => void getCroppedImage({ circleShape }).then(setPicture);
  return (
    <>
      <PrimaryOutlineButton label="Crop to a circle" onPress={() => crop(true)} />
      <PrimaryOutlineButton label="Crop to a rectangle" onPress={() => crop(false)} />
      {picture && (
        <>
          <Image source={{ uri: picture.uri }} aria-label="The cropped picture" style={styles.picture} />
          <PrimaryOutlineButton label="Share the picture" onPress={() => void send(picture)} />
        </>
      )}
    </>
  );
}

function Attached() {
  const [name, setName] = useState('Nothing attached');
  const attach = async () => setName((await openFileExplorer())?.name ?? 'Nothing attached');
  return (
    <>
      <PrimaryOutlineButton label="Attach a file" onPress={() => void attach()} />
      <Text>{name}</Text>
    </>
  );
}

const letter = { name: 'Letter.pdf', extension: 'pdf', bytes: new TextEncoder().encode('%PDF-1.7') };

/** What picks, cuts and shares files, for the gallery page. */
export const examples = (): Example[] => [
  { name: 'getCroppedImage', example: <Cropped /> },
  { name: 'openFileExplorer', example: <Attached /> },
  {
    name: 'share, shareFile',
    example: (
      <>
        <PrimaryOutlineButton label="Share a text" onPress={() => void share('gallery', 'Have a look at Kelo')} />
        <PrimaryOutlineButton label="Share a document" onPress={() => void shareFile(letter)} />
      </>
    ),
  },
];

const styles = StyleSheet.create({ picture: { width: 200, height: 200, resizeMode: 'contain' } });

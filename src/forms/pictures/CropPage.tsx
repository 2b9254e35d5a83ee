import Minus from 'lucide-react-native/icons/minus';
import Plus from 'lucide-react-native/icons/plus';
import RotateCw from 'lucide-react-native/icons/rotate-cw';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LogUtils } from '../../core/log/LogUtils';
import { type Asking, usePage } from '../../core/Nav';
import type { LocalFile } from '../../core/platform/files';
import { type PictureArea, type PictureFile, pictures } from '../../core/platform/pictures';
import { getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { IconButton } from '../../kit/IconButton';
import { LoadingWidget } from '../../kit/loading/LoadingWidget';
import { Page } from '../../kit/Page';
import { EmptyStateWidget } from '../../kit/prompts/EmptyStateWidget';
import { CropFrame } from './CropFrame';
import { firstFrame, scaled } from './frame';

export const CROPPED = '/crop-image' as Asking<LocalFile>;

interface Props {
  file: LocalFile;
  isCircle: boolean;
}

type Cropping = { picture: PictureFile; frame: PictureArea } | 'opening' | 'failed';

function useCropping({ file, isCircle }: Props) {
  const [cropping, setCropping] = useState<Cropping>('opening');
  const attempt = (work: Promise<void>) =>
    void work.catch((error) => {
      void LogUtils.log('crop_image', error);
      setCropping('failed');
    });
  const show = async (made: Promise<PictureFile>) => {
    const picture = await made;
    setCropping({ picture, frame: firstFrame(picture, isCircle) });
  };

  const open = useEffectEvent(() => attempt(show(pictures.open(file))));
  useEffect(() => open(), []);
  return { cropping, setCropping, attempt, turn: (picture: PictureFile) => attempt(show(pictures.turn(picture))) };
}

/** Lets the member crop a picture. The page closes with the cropped file as its result. */
export function CropPage(props: Props) {
  const { close } = usePage(CROPPED);
  const { cropping, setCropping, attempt, turn } = useCropping(props);
  const { cropImage, continueText, back } = getString();
  if (cropping === 'opening') return <LoadingWidget onCancel={() => close()} />;
  if (cropping === 'failed') {
    const message = "This picture can't be opened. Please choose another one";
    return <EmptyStateWidget message={message} label={back} onPress={() => close()} />;
  }

  const { picture, frame } = cropping;
  const change = (changed: PictureArea) => setCropping({ picture, frame: changed });
  const finish = async () => close(await pictures.cut(picture, frame));
  return (
    <Page
      scrolls={false}
      flush
      appBar={<AppBarWidget title={cropImage} showHelpButton={false} />}
      pinned={<WideButtonPrimarySolid label={continueText} onPress={() => attempt(finish())} />}
    >
      <View style={[styles.stage, { backgroundColor: getColor('CropImage', 'color8') }]}>
        <CropFrame picture={picture} frame={frame} isCircle={props.isCircle} onChange={change} />
      </View>
      <View style={styles.tools}>
        <IconButton icon={Minus} label="Smaller frame" onPress={() => change(scaled(frame, 0.9, picture))} />
        <IconButton icon={RotateCw} label="Turn the picture" onPress={() => turn(picture)} />
        <IconButton icon={Plus} label="Larger frame" onPress={() => change(scaled(frame, 1.1, picture))} />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, padding: 20 },
  tools: { flexDirection: 'row', justifyContent: 'center', gap: 30, paddingTop: 10 },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Nav } from '../../core/Nav';
import { environment } from '../../core/platform/environment';
import { getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Page } from '../../kit/Page';
import { WebViewWidget } from '../../kit/web/WebViewWidget';
import { playerAddress } from './playerAddress';

export function YouTubeWidget({ url }: { url: string }) {
  const { purselyName } = getString();
  // The notice of a missing connection is written for a light page.
  const [isPlaying, setPlaying] = useState(false);
  return (
    <Page
      scrolls={false}
      flush
      centred
      background={isPlaying ? '#000000' : undefined}
      appBar={<AppBarWidget title={purselyName} backgroundColor={getColor('YouTubeWidget', 'color1')} />}
    >
      <View style={styles.player}>
        <WebViewWidget
          url={playerAddress(url)}
          referrer={environment.baseUrl}
          title={purselyName}
          onLoaded={() => setPlaying(true)}
          onFailed={() => setPlaying(false)}
        />
      </View>
    </Page>
  );
}

YouTubeWidget.play = (url: string): void => void Nav.push('/youtube-video', <YouTubeWidget url={url} />);

const styles = StyleSheet.create({ player: { width: '100%', aspectRatio: 16 / 9 } });

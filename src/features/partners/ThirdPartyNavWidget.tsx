import { StyleSheet, View } from 'react-native';
import { usePage } from '../../core/Nav';
import { getColor } from '../../core/style';
import { configuration, getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LinkButton } from '../../kit/buttons/LinkButton';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { Page } from '../../kit/Page';
import { WebViewWidget } from '../../kit/web/WebViewWidget';
import { DynamicWidgetsPage } from '../feed/views';

interface Props {
  /** A web address, or the path of a feed. */
  url: string;
  title: string | null;
}

/** A partner's page, shown before the member leaves the app. Closes with the address if she goes on. */
export function ThirdPartyNavWidget({ url, title }: Props) {
  const { close } = usePage<string>();
  const { back, continueText } = getString();
  const name = title ?? configuration().appName;
  return (
    <Page
      scrolls={false}
      flush
      appBar={<AppBarWidget title={name} backgroundColor={getColor('ThirdPartyNavWidget', 'color1')} />}
      pinned={
        <>
          <WideButtonPrimarySolid label={continueText} onPress={() => close(url)} />
          <View style={styles.wayOut}>
            <LinkButton label={back} onPress={() => close()} />
          </View>
        </>
      }
    >
      {url.includes('get/feed') ? (
        <DynamicWidgetsPage path={url} mode="normal" hasBar />
      ) : (
        <WebViewWidget url={url} title={name} />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({ wayOut: { alignItems: 'center' } });

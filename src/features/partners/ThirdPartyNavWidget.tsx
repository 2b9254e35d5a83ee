import { StyleSheet, View } from 'react-native';
import { usePage } from '../../core/Nav';
import { getColor } from '../../core/style';
import { configuration, getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';
import { PrimarySolidButton } from '../../kit/buttons/PrimarySolidButton';
import { Page } from '../../kit/Page';
import { WebViewWidget } from '../../kit/web/WebViewWidget';
import { DynamicWidgetsPage } from '../feed/views';

interface Props {
  /** A web address, or the path of a feed. */
  url: string;
  title: string | null;
}

/** What a partner has to say before the member is handed over. Closes with a text when she goes on. */
export function ThirdPartyNavWidget({ url, title }: Props) {
  const { close } = usePage();
  const { back, continueText } = getString();
  const name = title ?? configuration().appName ?? '';
  return (
    <Page
      scrolls={false}
      flush
      appBar={<AppBarWidget title={name} backgroundColor={getColor('ThirdPartyNavWidget', 'color1')} />}
      pinned={
        <View style={styles.buttons}>
          <PrimaryOutlineButton label={back} onPress={() => close()} />
          <PrimarySolidButton label={continueText} onPress={() => close(url)} />
        </View>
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

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 10 },
});

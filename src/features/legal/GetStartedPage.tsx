import { usePage } from '../../core/Nav';
import { getColor } from '../../core/style';
import { configuration, getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { ConnectivityWidget } from '../../kit/loading/ConnectivityWidget';
import { Page } from '../../kit/Page';
import { WebViewWidget } from '../../kit/web/WebViewWidget';

export function GetStartedPage() {
  const { close } = usePage();
  const { getStarted, loading } = getString();
  return (
    <Page
      appBar={<AppBarWidget title={getStarted} backgroundColor={getColor('GetStartedPage', 'color1')} />}
      scrolls={false}
      flush
    >
      <ConnectivityWidget onCancel={close}>
        <WebViewWidget url={configuration().getStarted} title={getStarted} loadingText={loading} />
      </ConnectivityWidget>
    </Page>
  );
}

import { usePage } from '../../core/Nav';
import { getColor } from '../../core/style';
import { configuration, getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { ConnectivityWidget } from '../../kit/loading/ConnectivityWidget';
import { Page } from '../../kit/Page';
import { WebViewWidget } from '../../kit/web/WebViewWidget';

export function LearningPage() {
  const { close } = usePage();
  const title = getString().learningCentre;
  return (
    <Page
      scrolls={false}
      flush
      appBar={<AppBarWidget title={title} backgroundColor={getColor('LearningPage', 'color1')} />}
    >
      <ConnectivityWidget onCancel={close}>
        <WebViewWidget url={configuration().learningCentre} title={title} loadingText="Loading articles" />
      </ConnectivityWidget>
    </Page>
  );
}

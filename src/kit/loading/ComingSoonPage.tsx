import { usePage } from '../../core/Nav';
import { getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { AppBarWidget } from '../AppBarWidget';
import { Page } from '../Page';
import { WebViewWidget } from '../web/WebViewWidget';
import { ConnectivityWidget } from './ConnectivityWidget';

/** The edition's web page about what comes next. */
export function ComingSoonPage({ url }: { url: string | null }) {
  const { close } = usePage();
  const title = getString().comingSoon;
  const background = getColor('ComingSoonPage', 'color1');
  return (
    <Page scrolls={false} flush appBar={<AppBarWidget title={title} backgroundColor={background} />}>
      <ConnectivityWidget onCancel={close}>
        <WebViewWidget url={url} title={title} loadingText="Loading articles" cancellable />
      </ConnectivityWidget>
    </Page>
  );
}

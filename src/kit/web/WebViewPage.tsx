import { Nav } from '../../core/Nav';
import { getColor } from '../../core/style';
import { AppBarWidget } from '../AppBarWidget';
import { Page } from '../Page';
import { useSite } from './useSite';
import { WebViewWidget } from './WebViewWidget';

interface Props {
  title: string;
  url: string | null;
}

/** A page that shows a web site. */
export function WebViewPage({ title, url }: Props) {
  const site = useSite();
  const background = getColor('WebViewPage', 'color1');
  return (
    <Page
      scrolls={false}
      flush
      appBar={<AppBarWidget title={title} backgroundColor={background} onBack={site.onBack} />}
    >
      <WebViewWidget url={url} title={title} site={site} cancellable />
    </Page>
  );
}

/** Opens a web site under its title as the page's name. */
WebViewPage.nav = (title: string, url: string | null): void => {
  void Nav.push(`/${title}`, <WebViewPage title={title} url={url} />);
};

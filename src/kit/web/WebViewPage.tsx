import { useEffect } from 'react';
import { logData } from '../../core/log/journey';
import { Nav } from '../../core/Nav';
import { getColor } from '../../core/style';
import { AppBarWidget } from '../AppBarWidget';
import { Page } from '../Page';
import { WebViewWidget } from './WebViewWidget';

interface Props {
  title: string;
  url: string | null;
}

/** A page that shows a web site. */
export function WebViewPage({ title, url }: Props) {
  useEffect(() => {
    // The query of an address may hold what only the site is to know.
    void logData(title, { url: url?.split('?')[0] });
  }, [title, url]);
  const background = getColor('WebViewPage', 'color1');
  return (
    <Page scrolls={false} flush appBar={<AppBarWidget title={title} backgroundColor={background} />}>
      <WebViewWidget url={url} title={title} cancellable />
    </Page>
  );
}

/** Opens a web site under its title as the page's name. */
WebViewPage.nav = (title: string, url: string | null): void => {
  void Nav.push(`/${title}`, <WebViewPage title={title} url={url} />);
};

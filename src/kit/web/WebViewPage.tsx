import { useEffect } from 'react';
import { hostOf, isBotSite, withoutQuery, withQuery } from '../../core/http/webAddress';
import { logData } from '../../core/log/usageLog';
import { Nav } from '../../core/Nav';
import { getColor } from '../../core/style';
import { Variables } from '../../core/Variables';
import { AppBarWidget } from '../AppBarWidget';
import { Page } from '../Page';
import { BotWidget } from './BotWidget';
import { type SiteProps, WebViewWidget } from './WebViewWidget';

type Props = Pick<SiteProps, 'title' | 'url' | 'html' | 'version' | 'onLoaded' | 'onClose' | 'onMessage' | 'callHosts'>;

/** The member's details, in the format of the chat bots. A missing value leaves only its key. */
function introduction(): string {
  const { id, firstName, lastName, emailAddress } = Variables.primaryUser ?? {};
  return Object.entries({ firstName, lastName, keloId: id, emailAddress })
    .map(([key, value]) => (value ? `${key}=${encodeURIComponent(String(value))}` : key))
    .join('&');
}

/** A page that shows a web site, or the given HTML. */
export function WebViewPage({ title, url, ...site }: Props) {
  // Whoever knows the address of a video call can join it.
  const logged = site.callHosts ? hostOf(url) : withoutQuery(url);
  useEffect(() => void logData({ title }, { url: logged }), [title, logged]);
  if (url && isBotSite(url)) return <BotWidget url={withQuery(url, introduction())} />;
  const background = getColor('WebViewPage', 'color1');
  return (
    <Page scrolls={false} flush appBar={<AppBarWidget title={title || hostOf(url)} backgroundColor={background} />}>
      <WebViewWidget url={url} title={title} cancellable {...site} />
    </Page>
  );
}

WebViewPage.nav = (title: string, url: string | null, { version = 1 } = {}): void => {
  void Nav.push('/web-page', <WebViewPage title={title} url={url} version={version} />);
};

import { launchOutsideApp } from '../../core/launchOutsideApp';
import { LogUtils } from '../../core/log/LogUtils';
import { Nav, usePage } from '../../core/Nav';
import { WebViewPage } from '../../kit/web/WebViewPage';

interface Props {
  title: string;
  html: string;
  /** Names the event that reports a button which leads nowhere. */
  event: string;
}

const TO_URL = 'toUrl:';
const CLOSE = '/close';

/** A report that came as a web page. Its buttons say where they lead: to a web site, a page of the app, or back. */
export function HtmlReport({ title, html, event }: Props) {
  const { close } = usePage();
  const follow = (message: string) => {
    if (!message.startsWith(TO_URL)) return;
    const target = message.split(TO_URL).at(-1) ?? '';
    const isWebSite = /^https?:\/\//i.test(target);
    if (isWebSite || target === CLOSE) close();
    if (isWebSite) void launchOutsideApp(title, target);
    else if (target !== CLOSE) Nav.push(target).catch((error) => LogUtils.log(event, error));
  };
  return <WebViewPage title={title} html={html} onMessage={follow} />;
}

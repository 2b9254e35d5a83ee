import { useContext } from 'react';
import { launchOutsideApp } from '../../core/launchOutsideApp';
import { LogUtils } from '../../core/log/LogUtils';
import { Nav, PageId, usePage } from '../../core/Nav';
import { useLead } from '../../kit/web/useLead';
import { WebViewPage } from '../../kit/web/WebViewPage';

interface Props {
  title: string;
  html: string;
}

/** Says in the usage log from where. The title may tell an illness. */
const LABEL = 'html_report';
const TO_URL = 'toUrl:';
const CLOSE = '/close';

/** These act by being opened: the wallet gives a consent, the shop and the makers of devices learn who comes. */
const acting = ['/pursely-page', '/zoz-store', '/link-wearable', '/link-wearable-other'];

/** A report that came as a web page. Its buttons say where they lead: to a web site, a page of the app, or back. */
export function HtmlReport({ title, html }: Props) {
  const { close } = usePage();
  const page = useContext(PageId);
  const lead = useLead();

  const open = async (target: string) => {
    if (/^https?:\/\//i.test(target)) {
      close();
      return launchOutsideApp(LABEL, target);
    }
    if (acting.includes(target.split('?')[0] ?? '')) return;
    await Nav.open(target, null, (error) => LogUtils.log(LABEL, error));
  };
  const follow = (message: string) => {
    if (!message.startsWith(TO_URL) || !Nav.isOnTop(page)) return;
    const target = message.split(TO_URL).at(-1) ?? '';
    if (target === CLOSE) return close();
    void lead(() => open(target));
  };
  return <WebViewPage title={title} html={html} onMessage={follow} />;
}

import { useContext, useRef, useState } from 'react';
import { launchOutsideApp } from '../../core/launchOutsideApp';
import { LogUtils } from '../../core/log/LogUtils';
import { Nav, PageId, usePage } from '../../core/Nav';
import { oneAtATime } from '../../forms/oneAtATime';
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

/** Nobody taps sooner after the report came into sight, or after another tap. What does is a script. */
const PAUSE = 1000;

/**
 * A report that came as a web page. Its buttons say where they lead: to a web site, a page of the app, or back. What its
 * scripts do by themselves must not lead the member on and on.
 */
export function HtmlReport({ title, html }: Props) {
  const { close } = usePage();
  const page = useContext(PageId);
  const [onlyOnce] = useState(oneAtATime);
  const quietSince = useRef(performance.now());

  const lead = async (target: string) => {
    if (/^https?:\/\//i.test(target)) {
      close();
      return launchOutsideApp(LABEL, target);
    }
    if (acting.includes(target.split('?')[0] ?? '')) return;
    await Nav.push(target).catch((error) => LogUtils.log(LABEL, error));
    quietSince.current = performance.now();
  };
  const follow = (message: string) => {
    if (!message.startsWith(TO_URL) || !Nav.isOnTop(page)) return;
    const target = message.split(TO_URL).at(-1) ?? '';
    if (target === CLOSE) return close();
    const isTap = performance.now() - quietSince.current > PAUSE;
    quietSince.current = performance.now();
    if (isTap) void onlyOnce(() => lead(target));
  };
  return <WebViewPage title={title} html={html} onMessage={follow} />;
}

import { useContext } from 'react';
import { launchOutsideApp } from '../../core/launchOutsideApp';
import { LogUtils } from '../../core/log/LogUtils';
import { Nav, PageId, usePage } from '../../core/Nav';
import { useSiteNavigation } from '../../kit/web/useSiteNavigation';
import { WebViewPage } from '../../kit/web/WebViewPage';

interface Props {
  title: string;
  html: string;
}

/** For the usage log, in place of the title, which may reveal an illness. */
const LABEL = 'html_report';
const TO_URL = 'toUrl:';
const CLOSE = '/close';

/** A report in HTML. Its buttons can open a web site or a page of the app, or close the report. */
export function HtmlReport({ title, html }: Props) {
  const { close } = usePage<true>();
  const page = useContext(PageId);
  const lead = useSiteNavigation();

  const open = async (target: string) => {
    if (/^https?:\/\//i.test(target)) {
      close(true);
      return launchOutsideApp(LABEL, target);
    }
    await Nav.open(target, null, (error) => LogUtils.log(LABEL, error));
  };
  const follow = (message: string) => {
    if (!message.startsWith(TO_URL) || !Nav.isOnTop(page)) return;
    const target = message.split(TO_URL).at(-1) ?? '';
    if (target === CLOSE) return close(true);
    void lead(() => open(target));
  };
  return <WebViewPage title={title} html={html} onMessage={follow} />;
}

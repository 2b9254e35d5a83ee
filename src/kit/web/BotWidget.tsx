import { useEffect } from 'react';
import { withoutQuery } from '../../core/http/webAddress';
import { logPath } from '../../core/log/usageLog';
import { Nav, usePage } from '../../core/Nav';
import { getColor } from '../../core/style';
import { AppBarWidget } from '../AppBarWidget';
import { Page } from '../Page';
import { type BotHooks, handleBotMessage } from './botMessages';
import { useSiteNavigation } from './useSiteNavigation';
import { WebViewWidget } from './WebViewWidget';

interface Props extends BotHooks {
  url: string | null;
  title?: string;
  /** The page's name in the edition's colours. */
  styleKey?: string;
  hideAppBar?: boolean;
  /** Called if the bot's site can't be loaded. */
  onFailed?: () => void;
}

/** A page with a chat bot, whose messages can open pages of the app. */
export function BotWidget({ url, title = '', styleKey = 'BotWidget', hideAppBar, onFailed, ...hooks }: Props) {
  const { close } = usePage();
  const lead = useSiteNavigation(true);
  useEffect(() => void logPath(withoutQuery(url) ?? ''), [url]);
  const appBar = <AppBarWidget title={title} backgroundColor={getColor(styleKey, 'color1')} />;
  return (
    <Page scrolls={false} flush appBar={hideAppBar ? undefined : appBar}>
      <WebViewWidget
        url={url}
        title={title}
        cancellable
        onFailed={onFailed}
        onMessage={(text) => handleBotMessage(text, hooks, { close, lead })}
      />
    </Page>
  );
}

/** Opens a chat bot. Returns the result that its page closes with, or null if the member goes back. */
BotWidget.launch = (
  url: string | null,
  { title, end, newResponse }: Pick<Props, 'title' | 'end' | 'newResponse'> = {},
) => Nav.push('/bot', <BotWidget url={url} title={title} end={end} newResponse={newResponse} />);

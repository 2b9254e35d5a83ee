import { isBotSite } from '../../core/http/webAddress';
import { injected } from '../../core/injected';
import { launchOutsideApp } from '../../core/launchOutsideApp';
import type { ItemModel } from '../../core/models/ItemModel';
import { Nav } from '../../core/Nav';
import { links } from '../../core/platform/links';
import { or, record, text, whole } from '../../core/records';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { BotWidget } from '../../kit/web/BotWidget';
import { WebViewPage } from '../../kit/web/WebViewPage';

/** A message to the member on the home page: news, or something to do. */
export class AppNotification extends record({
  timestamp: whole,
  id: whole,
  title: text,
  description: text,
  imageIconUrl: text,
  action: text,
  planId: text,
  countryCode: text,
  appVersion: text,
  imageUrl: text,
  /** Low numbers are urgent; a notification without one is not. */
  priority: or(whole, 100),
}) {
  /** Opens what a tapped notification leads to: a chat bot, a web page, the support chat or a page of the app. */
  static async onTap({ title, action }: ItemModel): Promise<void> {
    if (!action) return;
    if (/https?:\/\//.test(action)) await openLink(title, action);
    else if (action.toLowerCase() === '/app-support') injected.openSupport();
    else await Nav.open(action, null, sayThatNothingOpens);
  }
}

async function openLink(title: string, link: string): Promise<void> {
  if (!links.canOpen(link)) await sayThatNothingOpens();
  else if (isBotSite(link)) await BotWidget.launch(link, { title });
  else if (link.includes('inapp')) WebViewPage.nav(title, link);
  else await launchOutsideApp('notifications', link);
}

const sayThatNothingOpens = () => AlertPage.showFailure();

import { keyMap, list, nested, record, required, text } from '../../core/records';

/** Details for one of the feed's tap events. */
export class DynamicWidgetsItem extends record({
  /** Equals the `tap` event of the control. */
  action: text,
  description: text,
  /** URL or feed path of a page that is shown before the event runs. */
  transitionUrl: text,
  title: text,
  image: text,
  /** Used when `transitionUrl` is missing. */
  transitionFeed: text,
  feed: text,
}) {}

/** One server-driven screen. A single value of the wrong type makes the whole reply invalid. */
export class FeedReply extends record({
  /** The description of the screen, by the feed's name. */
  feedMap: required(keyMap),
  items: required(list(nested(DynamicWidgetsItem))),
}) {}

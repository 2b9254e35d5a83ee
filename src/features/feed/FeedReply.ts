import { keyMap, list, nested, record, required, text } from '../../core/records';

/** What a feed knows of one of its taps, beside the event that it carries out. */
export class DynamicWidgetsItem extends record({
  /** The event of the tapped control, letter for letter. */
  action: text,
  description: text,
  /** Web address or feed path of the page that is shown before the event is carried out. */
  transitionUrl: text,
  title: text,
  image: text,
  /** The same as `transitionUrl`, where that one is missing. */
  transitionFeed: text,
  feed: text,
}) {}

/** One screen of the product back end. A single value of the wrong kind refuses it as a whole. */
export class FeedReply extends record({
  /** The screen description under the feed's name. */
  feedMap: required(keyMap),
  items: required(list(nested(DynamicWidgetsItem))),
}) {}

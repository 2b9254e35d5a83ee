import { moment, record, text } from '../../../core/records';

/** A line of an earlier conversation. */
export class RorezuHistory extends record({
  from: text,
  message: text,
  timestamp: moment,
  subscriptionId: text,
  to: text,
  messageTime: text,
  botId: text,
  agentId: text,
  partitionKey: text,
  rowKey: text,
  eTag: text,
  __lastUpdate: moment,
}) {}

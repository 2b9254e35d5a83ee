import { record, required, text } from '../records';

/** The member as a source of data at the health-data platform. */
export class HealthProvider extends record({ clientProfileCode: required(text), schemeCode: text }) {}

/** The way into the health-data platform. It stays in memory. */
export class HealthPlatform extends record({
  apiKey: required(text),
  secret: required(text),
  serverUrl: required(text),
}) {}

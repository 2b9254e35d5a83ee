import { configuration, getString } from '../../../core/Variables';
import { BotWidget } from '../../../kit/web/BotWidget';

/** A chat bot that asks what kind of care the member needs, and opens the right page. */
export const CarescoutBot = () => (
  <BotWidget url={configuration().carescoutbot} title={getString().carescout} styleKey="CarescoutBot" />
);

import { configuration, getString } from '../../../core/Variables';
import { BotWidget } from '../../../kit/web/BotWidget';

/** The bot that asks what kind of care the member needs, and leads her there. */
export const CarescoutBot = () => <BotWidget url={configuration().carescoutbot} title={getString().carescout} />;

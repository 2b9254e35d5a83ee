import { Nav } from '../../core/Nav';
import { configuration } from '../../core/Variables';
import { BotWidget } from '../../kit/web/BotWidget';

const nothing = () => {};

/** The bot talks of the ways in; where it leads to one of them, its page opens. */
function open(path: string): void {
  const route = ['/login', '/registration'].find((name) => path.includes(name.slice(1)));
  if (route) void Nav.push(route);
}

/** A chat bot that welcomes whoever is not signed in, in editions that have one. */
export const ConversationalOnBoardingWidget = () => (
  <BotWidget hideAppBar url={configuration().loginbot} end={nothing} onAction={nothing} onPath={open} />
);

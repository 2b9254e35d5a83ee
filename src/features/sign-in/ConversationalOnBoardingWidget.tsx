import { useState } from 'react';
import { Nav } from '../../core/Nav';
import { configuration } from '../../core/Variables';
import { BotWidget } from '../../kit/web/BotWidget';
import { Entrance } from './WelcomePage';

const nothing = () => {};

/** Opens the sign-in or the registration when the bot links to it. */
function open(path: string): void {
  const route = (['/login', '/registration'] as const).find((name) => path.includes(name.slice(1)));
  if (route) void Nav.push(route);
}

/** A chat bot as the welcome page of some editions. Falls back to the usual page when the bot doesn't load. */
export function ConversationalOnBoardingWidget() {
  const [hasFailed, setFailed] = useState(false);
  if (hasFailed) return <Entrance />;
  const fail = () => setFailed(true);
  return (
    <BotWidget
      hideAppBar
      url={configuration().loginbot}
      end={nothing}
      onAction={nothing}
      onPath={open}
      onFailed={fail}
    />
  );
}

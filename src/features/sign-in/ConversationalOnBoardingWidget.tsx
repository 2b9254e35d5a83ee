import { useState } from 'react';
import { Nav } from '../../core/Nav';
import { configuration } from '../../core/Variables';
import { BotWidget } from '../../kit/web/BotWidget';
import { Entrance } from './WelcomePage';

const nothing = () => {};

/** The bot talks of the ways in; where it leads to one of them, its page opens. */
function open(path: string): void {
  const route = (['/login', '/registration'] as const).find((name) => path.includes(name.slice(1)));
  if (route) void Nav.push(route);
}

/** A chat bot that welcomes whoever is not signed in, in editions that have one. While its site is down nobody is kept out. */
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

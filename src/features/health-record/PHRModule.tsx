import type { ReactElement } from 'react';
import type { identity } from '../../clients/health-record/requests';
import { onMemberChange } from '../../core/session';
import { HealthRecordToCome } from './HealthRecordToCome';

type Identity = ReturnType<typeof identity>;

/** What the record asks of the app around it. */
interface Callbacks {
  connectWearableDeviceFunction: () => void;
  connectToSupportFunction: () => void;
  completeQuestionnaire: () => void;
}

class InitializationFailedException extends Error {
  constructor(className: string, missing: string) {
    super(`Can't create instance of [${className}] without first setting [${missing}].`);
    this.name = 'InitializationFailedException';
  }
}

/** The health record of one member. It keeps running while its pages come and go. */
export class PHRModule {
  private static running: PHRModule | null = null;

  private constructor(
    private readonly identity: Identity,
    readonly callbacks: Callbacks,
  ) {}

  /** The running record; a new one for another member or a new token. Fails when something about them is missing. */
  static start(identity: Identity, callbacks: Callbacks): PHRModule {
    const missing = Object.entries(identity).find(([, value]) => !value);
    if (missing) throw new InitializationFailedException('PHRModule', missing[0]);
    if (!PHRModule.running?.isOf(identity)) PHRModule.running = new PHRModule(identity, callbacks);
    return PHRModule.running;
  }

  static stop(): void {
    PHRModule.running = null;
  }

  launchMainView(): ReactElement {
    return <HealthRecordToCome />;
  }

  private isOf(identity: Identity): boolean {
    return JSON.stringify(identity) === JSON.stringify(this.identity);
  }
}

onMemberChange(PHRModule.stop);

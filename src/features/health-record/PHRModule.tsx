import type { ReactElement } from 'react';
import type { Fields } from '../../core/http/http';
import type { KeyMap } from '../../core/records';
import { onMemberChange } from '../../core/session';
import { HealthRecordToCome } from './HealthRecordToCome';

/** Where the record lies, who asks for it, and whose it is. Checked in this order. */
interface Identity {
  baseURL: string;
  authID: string;
  authToken: string;
  memberNumber: string;
  dependantCode: string;
  schemeCode: string;
  uniquePersonId: string;
  legalReferenceNumber: string;
}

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
  static start(values: { [K in keyof Identity]: string | null }, callbacks: Callbacks): PHRModule {
    const missing = Object.entries(values).find(([, value]) => !value);
    if (missing) throw new InitializationFailedException('PHRModule', missing[0]);
    const identity = values as Identity;
    if (!PHRModule.running?.isOf(identity)) PHRModule.running = new PHRModule(identity, callbacks);
    return PHRModule.running;
  }

  static stop(): void {
    PHRModule.running = null;
  }

  get baseURL(): string {
    return this.identity.baseURL;
  }

  /** Headers of every request. */
  get headers(): Fields {
    const { authID, authToken } = this.identity;
    return { 'Content-Type': 'application/json', id: authID, Authorization: authToken };
  }

  /** The member, as the body of every request names them. */
  get member(): KeyMap {
    const { baseURL, authID, authToken, ...member } = this.identity;
    return member;
  }

  launchMainView(): ReactElement {
    return <HealthRecordToCome />;
  }

  private isOf(identity: Identity): boolean {
    return JSON.stringify(identity) === JSON.stringify(this.identity);
  }
}

onMemberChange(PHRModule.stop);

import type { DateRange } from '../../core/days';
import { failedResult, failureReasonIn } from '../../core/http/errorMessage';
import { LogUtils } from '../../core/log/LogUtils';
import type { DependantCode } from '../../core/memberNumber';
import { Observer } from '../../core/Observer';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { Task } from '../../kit/useTask';

/** What a timeline shares with its stories and with the page around it. */
export class HealthStoryBloc {
  /** Null: the default one of each source. */
  readonly period = new Observer<DateRange | null>(null);
  /** The wait after a tap on a story. */
  readonly task = new Task();

  constructor(readonly beneficiaryNumber?: DependantCode) {}

  /** Shows the spinner while a tap's work runs. Null when the member cancels, or after an alert when it fails. */
  async wait<T>(work: (signal: AbortSignal) => Promise<T>, text?: string): Promise<T | null> {
    try {
      return await this.task.run(work, text);
    } catch (error) {
      if (failureReasonIn(error) === 'cancelled') return null;
      void LogUtils.log('health_story', error);
      await AlertPage.showRefusal(getString().tryAgain, failedResult(error));
      return null;
    }
  }
}

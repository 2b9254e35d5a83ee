import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';

/** Whether a new course may end the present one. */
export async function askToReplace(): Promise<boolean> {
  const { newCourse, newCourseDescription, continueText, cancel } = getString();
  return (await AlertPage.show(newCourse, newCourseDescription, [continueText, cancel])) === 0;
}

import { Nav } from '../../core/Nav';

/** Shows the medicines after a change. "Back" leads from there to the home, not through what has been done. */
export async function openMedicationManager(): Promise<void> {
  const done = Nav.pagesAbove('/');
  await Nav.load('/medication-manager');
  void Nav.push('/medication-manager');
  Nav.close(done);
}

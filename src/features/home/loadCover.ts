import { LogUtils } from '../../core/log/LogUtils';
import { sameMember } from '../../core/session';
import { waitAtMost } from '../../core/utils';
import { MedicalAidBloc } from '../member';

/** How long the home stays closed for what may as well come later. */
export const PATIENCE = 5_000;

/** Loads the member's cover, and then the feeds. Ends as soon as the home may show; a late cover comes all the same. */
export async function loadCover(): Promise<void> {
  const isSameMember = sameMember();
  const medicalAid = MedicalAidBloc.instance;
  const cover = medicalAid.loadCoverage().catch((error) => LogUtils.log('get_coverage', error));
  // Feeds are kept for the run. Their requests tell the plan and how it is paid, so they go out once both are known.
  const known = cover.then(() => (isSameMember() ? medicalAid.loadIsDPM() : undefined));
  const feeds = known.then(async () => {
    const { DynamicFeed } = await import('../feed');
    if (isSameMember()) await DynamicFeed.init();
  });
  feeds.catch((error) => LogUtils.log('feeds', error));
  medicalAid.whenKnown = waitAtMost(PATIENCE, known);
  await waitAtMost(PATIENCE, cover);
}

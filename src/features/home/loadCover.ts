import { LogUtils } from '../../core/log/LogUtils';
import { orNull } from '../../core/log/orNull';
import { forMember } from '../../core/session';
import { waitAtMost } from '../../core/utils';
import { isMember } from '../../core/Variables';
import { getBeneficiaryNumber, getCoverage, loadIsDPM, MedicalAidBloc } from '../member';

/** How long a feed waits for what its request should tell. */
const PATIENCE = 5_000;

/** Begins to load the member's cover, and then the feeds. */
export function loadCover(): void {
  const loadForPerson = async () => {
    // Which cover is hers depends on who she is.
    if (isMember()) await orNull('identify_person', () => getBeneficiaryNumber());
    await getCoverage();
  };
  const cover = loadForPerson().catch((error) => LogUtils.log('get_coverage', error));
  // Feeds are kept for the run. Their requests tell the plan and how it is paid, so they go out once both are known.
  const known = cover.then(loadIsDPM);
  const feeds = known.then(async () => {
    const { DynamicFeed } = await forMember(() => import('../feed'));
    await DynamicFeed.init();
  });
  feeds.catch((error) => LogUtils.log('feeds', error));
  MedicalAidBloc.whenKnown = waitAtMost(PATIENCE, known);
}

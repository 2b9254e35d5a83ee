import { LogUtils } from '../../core/log/LogUtils';
import { nullOnError } from '../../core/log/nullOnError';
import { forMember } from '../../core/session';
import { waitAtMost } from '../../core/utils';
import { isMember } from '../../core/Variables';
import { getBeneficiaryNumber, getCoverage, loadIsDPM, MedicalAidBloc } from '../member';

/** How long a feed request waits for the plan and how it is paid. */
const TIMEOUT = 5_000;

/** Starts loading the cover, then the feeds. */
export function loadCover(): void {
  const cover = Promise.all([
    isMember() && nullOnError('identify_person', getBeneficiaryNumber),
    nullOnError('get_coverage', getCoverage),
  ]);
  // Requests for feeds contain the plan and how it is paid.
  const known = cover.then(loadIsDPM);
  const feeds = known.then(async () => {
    const { DynamicFeed } = await forMember(() => import('../feed'));
    await DynamicFeed.init();
  });
  feeds.catch((error) => LogUtils.log('feeds', error));
  MedicalAidBloc.whenKnown = waitAtMost(TIMEOUT, known);
}

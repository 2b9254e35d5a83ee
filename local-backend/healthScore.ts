import { dayFromToday } from './dates.ts';
import { below, forMembers, json, type MemberCall, queryOf, type Reply, type Route } from './router.ts';
import type { Member } from './world.ts';

/** The health scores of the virtual-care partner. */
export const healthScore: Route[] = below('/partner', [
  forMembers('POST', '/api/v1/Ombrix/RegisterPatientForHealthScore', ({ member }) =>
    json({ patientId: patientId(member) }),
  ),
  forMembers('GET', '/api/v1/Ombrix/GetLatestScoreList', latestScore),
]);

const patientId = ({ code }: Member): string => `P${code}`;

/** One score a month, newest first, by dependant code. */
export const scores = new Map([
  ['00', [72, 70, 71, 66, 63, 58, 57, 49]],
  ['01', [54, 55, 48, 41, 29]],
]);

function latestScore(call: MemberCall): Reply {
  const { member } = call;
  const { legalReferenceNumber, numberOfScores } = queryOf(call);
  const [healthScore, ...earlier] = scores.get(member.code) ?? [];
  if (legalReferenceNumber !== member.idNumber || healthScore === undefined) {
    return json({ error: 'No score for this person' }, 404);
  }
  const history = [healthScore, ...earlier].map((score, months) => ({
    id: `S${months + 1}`,
    dateCalculated: monthsAgo(months),
    healthScore: score,
  }));
  return json({
    patientId: patientId(member),
    legalReferenceNumber: member.idNumber,
    healthScoreId: 'S1',
    dateCalculated: monthsAgo(0),
    healthScore,
    benchmark: `Higher than ${Math.round(healthScore / 12)} in 10 members of your age`,
    totalDataPoints: 2,
    biometricDataPoints: [
      { biometric: 'BMI', score: 24 },
      { biometric: 'BloodPressure', score: 118 },
    ],
    healthScoreNudges: [{ name: 'steps', message: 'Walk a little more today', nudgeType: 'activity' }],
    healthScoreHistory: history.slice(0, Number(numberOfScores)),
  });
}

/** About `months` months ago. The partner sends no time zone. */
function monthsAgo(months: number): string {
  return `${dayFromToday(-30 * months)}T08:00:00`;
}

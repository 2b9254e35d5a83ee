import { bodyMassIndex, keepMeasured } from './healthRecord.ts';
import { below, forMembers, json, type MemberCall, type Reply, type Route } from './router.ts';

export const bodyMass: Route[] = below('/product', [
  forMembers('POST', '/kelo-allegra-api/:scheme/api/v1/Ombrix/ClientDataPush', keep),
  forMembers('POST', '/v1/bmi/details/:scheme', ({ body }) => {
    const { weight, height } = JSON.parse(body);
    const bmiValue = Number(bodyMassIndex(weight, height * 100));
    return json({ bmiValue, description: advice.find(([below]) => bmiValue < below)?.[1] });
  }),
]);

/** In the ranges of the app's health record. */
const advice: [below: number, words: string][] = [
  [18.6, 'You weigh little for your height. Talk to your doctor about it.'],
  [20.6, 'You weigh a little less than suits your height.'],
  [28, 'Your weight suits your height. Keep it up.'],
  [30, 'You weigh a little more than suits your height. A walk a day helps.'],
  [Number.POSITIVE_INFINITY, 'You weigh more than suits your height. Talk to your doctor about it.'],
];

interface Pushed {
  legalReferenceNumber: string;
  dataPushResults: { keyValue: string; value: string }[];
}

/** Adds the measurements to the health record. */
function keep(call: MemberCall): Reply {
  const { legalReferenceNumber, dataPushResults }: Pushed = JSON.parse(call.body);
  const values = new Map(dataPushResults.map(({ keyValue, value }) => [keyValue, Number(value)]));
  return json({ successStatus: legalReferenceNumber === call.member.idNumber && keepMeasured(call, values) });
}

import { audience } from '../../core/audience';
import { localDay } from '../../core/days';
import { CallFailure, failureReasonOf, httpPost } from '../../core/http/http';
import { readableMessage } from '../../core/http/Refusal';
import { invalidate } from '../../core/invalidate';
import { accepted, type Result } from '../../core/models/Result';
import { formatDecimal } from '../../core/numbers';
import { flag, needed, real, record, text } from '../../core/records';
import { identity } from '../../core/session';
import { Variables } from '../../core/Variables';
import { parseReply } from '../call';
import { callProduct, headers, productAddress, schemeCode } from '../product/requests';
import { refused } from '../settle';

export interface Measures {
  /** In kilograms. */
  weight: number;
  /** In centimetres. */
  height: number;
}

class PushAnswer extends record({ successStatus: flag }) {}

/**
 * Sends the member's measurements to the health-data platform. Rejects when no answer comes: she can safely send the
 * same values again on the same day.
 */
export async function pushMeasures({ weight, height }: Measures): Promise<Result> {
  const address = productAddress('kelo-allegra-api', schemeCode(), 'api', 'v1', 'Ombrix', 'ClientDataPush');
  if (!address) throw new CallFailure('not found');
  const { idNumber, scheme, appVersion, os } = audience();
  const resultDate = localDay(new Date());
  const body = {
    legalReferenceNumber: idNumber,
    scheme,
    appVersion,
    os,
    dataPushResults: [
      { resultDate, keyValue: 'Weight', value: formatDecimal(weight) },
      { resultDate, keyValue: 'Height', value: formatDecimal(height) },
    ],
  };
  const reply = await httpPost(address, headers(), { body: JSON.stringify(body) });
  if (failureReasonOf(reply.status) === 'signed out') throw new CallFailure('signed out', { cause: reply.status });
  if (reply.outcome === 'refused') return refused(readableMessage(reply.text));
  const { successStatus } = parseReply(reply.text, (answer) => PushAnswer.fromJson(answer));
  if (!successStatus) return refused(null);
  invalidate();
  return accepted;
}

class BmiInfo extends record({ description: text, bmiValue: real }) {}

/** A reply with neither a value nor a description isn't an answer. */
function readInfo(body: string): BmiInfo {
  const info = BmiInfo.fromJson(body);
  needed(info.bmiValue ?? info.description, 'bmiValue');
  return info;
}

/** The body mass index, and what it means for this member. */
export function getBmiInfo({ weight, height }: Measures): Promise<BmiInfo> {
  const { idNumber, appVersion, os, countryCode, planNo, planName, scheme } = audience();
  const body = {
    uid: String(Variables.primaryUser?.id),
    dependantCode: identity.dependantCode,
    idNumber,
    appVersion,
    os,
    countryCode,
    planNo,
    planName,
    scheme,
    bmi: null,
    weight,
    height: height / 100,
  };
  return callProduct(productAddress('v1', 'bmi', 'details', schemeCode()), readInfo, {
    event: 'get_bmi_info',
    body: JSON.stringify(body),
  });
}

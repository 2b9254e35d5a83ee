import { View } from 'react-native';
import { nullOnError } from '../../core/log/nullOnError';
import type { DependantCode } from '../../core/memberNumber';
import { LabelledValue } from '../../kit/LabelledValue';
import { useLoaded } from '../../kit/Load';
import { distinctName, getBeneficiaries, nameKnown } from '../member';

/** Like `nameKnown`, but loads the family first. */
export async function patientName(code: DependantCode | null): Promise<string> {
  await nullOnError('patient_name', () => getBeneficiaries());
  return nameKnown(code);
}

const loadPatient = async (code: DependantCode | null) => ({ name: await patientName(code) });

interface Props {
  code?: DependantCode | null;
  /** The margin below, on pages without a gap of their own. */
  space?: number;
}

/** Shown on each page of a request, because it is easy to tap the wrong person in the list before. */
export function Patient({ code = null, space = 0 }: Props) {
  const [patient] = useLoaded(loadPatient, code);
  const name = distinctName(code) ?? (typeof patient === 'string' ? '' : patient.name);
  return (
    code && (
      <View style={{ marginBottom: space }}>
        <LabelledValue label="Patient:" value={name} />
      </View>
    )
  );
}

import { View } from 'react-native';
import { orNull } from '../../core/log/orNull';
import { Fact } from '../../kit/Fact';
import { useLoaded } from '../../kit/Load';
import { distinctName, getBeneficiaries } from '../member';

/** The patient's name once the family is known; where it cannot be had, the number on the card. */
export const nameKnown = (code: string | null = null): string => distinctName(code) ?? code ?? '';

/** The same, after asking for the family. */
export async function patientName(code: string | null): Promise<string> {
  await orNull('patient_name', () => getBeneficiaries());
  return nameKnown(code);
}

const loadPatient = async (code: string | null) => ({ name: await patientName(code) });

interface Props {
  code?: string | null;
  /** Below the line, on a page that brings none. */
  space?: number;
}

/** Names whom a request is for, on each of its pages: a tap beside the right name is easily made. */
export function Patient({ code = null, space = 0 }: Props) {
  const [patient] = useLoaded(loadPatient, code);
  const name = distinctName(code) ?? (typeof patient === 'string' ? '' : patient.name);
  return (
    code && (
      <View style={{ marginBottom: space }}>
        <Fact label="Patient:" value={name} />
      </View>
    )
  );
}

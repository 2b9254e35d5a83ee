import { PRINCIPAL } from '../../core/memberNumber';
import { Nav } from '../../core/Nav';
import { MedicalAidBloc } from '../member';

/** Only the main member can move money. Until it is known who is signed in, the next page says so. */
export const mayBeMainMember = (): boolean => [null, PRINCIPAL].includes(MedicalAidBloc.beneficiaryNumber);

export const openTransfer = (): void => void Nav.push('/pursely-transfer-to-wallet-page');

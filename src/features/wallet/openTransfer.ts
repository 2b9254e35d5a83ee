import { Nav } from '../../core/Nav';

export const openTransfer = (): void => void Nav.push('/pursely-transfer-to-wallet-page');

import { Nav } from '../../core/Nav';

export { LegalPage } from './LegalPage';

/** Opens the complete terms and conditions to read. */
export const openLegal = (): void => void Nav.push('/legal');

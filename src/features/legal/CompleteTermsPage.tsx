import { LegalPage } from './LegalPage';

export const CompleteTermsPage = () => <LegalPage showComplete />;

import { Nav } from '../core/Nav';
import { currentBeneficiary, isDPM, openSupport } from '../core/slots';
import { MedicalAidBloc } from '../features/medical-aid';
import { routes } from './routes';

/** What the lower layers need of the features, all in this one place. */
export function wire(): void {
  Nav.routes = routes;
  openSupport.fill(() => void Nav.push('/medical-aid-support'));
  currentBeneficiary.fill(() => MedicalAidBloc.beneficiaryNumber);
  isDPM.fill(() => MedicalAidBloc.instance.isDPM);
}

export { MedicalAidBloc } from './MedicalAidBloc';

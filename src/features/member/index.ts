export { hasPurselyAccess } from './hasPurselyAccess';
export { loadFamily } from './loadFamily';
export { MedicalAidBloc } from './MedicalAidBloc';

export { hasPurselyAccess } from './hasPurselyAccess';
export { loadFamily } from './loadFamily';
export { MedicalAidBloc } from './MedicalAidBloc';
export { PerBeneficiary } from './PerBeneficiary';
export { PrincipalMemberWidget } from './PrincipalMemberWidget';
export { chooseBeneficiary, selectBeneficiary, selectTown } from './pages';

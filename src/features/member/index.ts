export { hasPurselyAccess } from './hasPurselyAccess';
export { MedicalAidBloc } from './MedicalAidBloc';
export { PerBeneficiary } from './PerBeneficiary';
export { PrincipalMemberWidget } from './PrincipalMemberWidget';
export { selectBeneficiary, selectTown } from './pages';
export { SelectDependantWidget } from './SelectDependantWidget';

export { MedicalAidBloc } from './MedicalAidBloc';
export { PrincipalMemberWidget } from './PrincipalMemberWidget';
export { selectBeneficiary, selectTown } from './pages';
export { SelectDependantWidget } from './SelectDependantWidget';

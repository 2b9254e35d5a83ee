export { MembershipCard } from './MembershipCard';
export { PerBeneficiary } from './PerBeneficiary';
export { PrincipalMemberWidget } from './PrincipalMemberWidget';
export { chooseBeneficiary, selectTown } from './pickers';

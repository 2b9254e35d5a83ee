export { getCoverage, loadIsDPM } from './cover';
export {
  displayName,
  distinctName,
  getBeneficiaries,
  getBeneficiaryDetails,
  initials,
  isCurrentUserOrPrimary,
  loadFamily,
  nameKnown,
  reloadFamily,
} from './family';
export { hasPurselyAccess } from './hasPurselyAccess';
export { MedicalAidBloc } from './MedicalAidBloc';
export { planName } from './planName';
export {
  findPerson,
  getBeneficiaryNumber,
  getCurrentBeneficiaryDetails,
  getHolder,
  identify,
  isPrimaryMember,
  resetCurrentUser,
} from './who';

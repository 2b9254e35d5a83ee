import { getPreAuthorisations } from '../../clients/administrator/authorisations';
import type { StorySource } from '../health-story';
import { MedicalAidBloc } from '../member';
import { openStay, patientOfInterest, stayAddress } from './stayDetails';

/** The hospital stays that were authorised. The administrator tells no dates with them. */
export const authorisationStories: StorySource = async () => {
  const { authorisations } = await getPreAuthorisations(patientOfInterest(), MedicalAidBloc.memberNumber);
  const timestamp = Date.now();
  return authorisations.map((authorisation) => ({
    title: `Authorisation number ${authorisation.number ?? ''}`,
    keyword: authorisation.status,
    timestamp,
    callback: async (bloc) => {
      const address = await bloc.wait(() => stayAddress(authorisation));
      if (address) openStay(address);
    },
  }));
};

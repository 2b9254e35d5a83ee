import { ResultPage } from '../../../forms/flow/ResultPage';
import type { PageProps } from './AddDependantStepPage';

const failed = {
  heading: 'Error',
  description: 'Could not add dependant, please \ncheck your details and try again',
};

export const AddDependantResultsPage = ({ bloc }: PageProps) => (
  <ResultPage
    title="Add a dependant"
    send={() => bloc.submitData()}
    accepted={(reference) => ({
      heading: 'Success',
      description: `You've successfully added a dependant.\nReference number: ${reference}`,
    })}
    refused={(reason) => (reason === null ? failed : { title: 'Error', heading: reason, description: '' })}
  />
);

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
    accepted={(number) => ({
      heading: 'Success',
      reference: number ? { label: 'Reference number', number } : undefined,
      description: "You've successfully added a dependant.",
    })}
    unknown={{
      whether: 'whether your dependant was added',
      advice: 'Please look at your dependants before you try again. Your answers are kept.',
    }}
    refused={(reason) => (reason === null ? failed : { title: 'Error', heading: reason, description: '' })}
  />
);

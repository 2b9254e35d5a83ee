import type { ReactElement } from 'react';
import { addNewDependant } from '../../../clients/administrator/dependants';
import { gpNomination } from '../../../clients/product/membership';
import type { FileDetails } from '../../../core/models/FileDetails';
import { Flow } from '../../../forms/flow/Flow';
import type { Outcome } from '../../../forms/flow/Outcome';
import { PickedFile } from '../../../forms/wizard/PickedFile';
import { getCoverage, loadIsDPM, MedicalAidBloc } from '../../member';
import { changeFamily, joining } from '../changeFamily';
import type { Answers } from './Answers';
import { prepareData } from './prepareData';
import { answersOn, isComplete, type Step, type StepName, wayOf } from './steps';

type Pages = Readonly<Record<StepName, () => ReactElement>>;

const nameAfter = (name: StepName, answers: Partial<Answers>): StepName | null => {
  const names = wayOf(answers).map((step) => step.name);
  return names[names.indexOf(name) + 1] ?? null;
};

/** The answers decide which pages there are, and so which one is next. */
const stepOn = (name: StepName, page: () => ReactElement) => ({
  page,
  next: (answers: Partial<Answers>) => nameAfter(name, answers),
});

const documentsIn = (answers: Partial<Answers>): FileDetails[] =>
  Object.values(answersOn(wayOf(answers), answers))
    .filter((answer) => answer instanceof PickedFile)
    .map(({ name, extension, bytes }) => ({ name, extension, bytes, mime: 'application/pdf' }));

async function submitData(answers: Partial<Answers>): Promise<Outcome> {
  const { memberNumber } = MedicalAidBloc;
  const { name = '' } = answers;
  const dependant = prepareData(answers, memberNumber);
  return changeFamily({
    asked: name,
    what: `request to add ${name}`,
    send: () => addNewDependant(memberNumber, dependant),
    isMade: joining.isMade,
    documents: documentsIn(answers),
  });
}

/** The wizard for a new dependant. */
export class AddRemoveDependantBloc extends Flow<Answers, StepName> {
  constructor(pages: Pages) {
    const names = Object.keys(pages) as StepName[];
    const steps = Object.fromEntries(names.map((name) => [name, stepOn(name, pages[name])]));
    super(steps as Record<StepName, ReturnType<typeof stepOn>>, {
      title: 'Add a dependant',
      send: submitData,
      subject: ({ name, idNumber }) => [name, idNumber],
    });
  }

  validate = (step: Step): boolean => isComplete(step, this.given);

  /** No total: the number of pages depends on the relationship. */
  override placeOf(name: StepName): { step: number } {
    return { step: super.placeOf(name).step };
  }

  /** Loads whether the plan wants to know the dependant's doctor. If this fails, the page for it is left out. */
  async loadGpNomination(): Promise<void> {
    if (this.getData('gpNomination') !== undefined) return;
    await getCoverage();
    await loadIsDPM();
    this.addData('gpNomination', await gpNomination());
  }
}

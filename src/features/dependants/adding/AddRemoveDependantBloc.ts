import { addNewDependant } from '../../../clients/administrator/dependants';
import { gpNomination } from '../../../clients/product/membership';
import type { FileDetails } from '../../../core/models/FileDetails';
import type { Result } from '../../../core/models/Result';
import { saveDraft, savedDraft } from '../../../forms/drafts';
import { Flow, type Steps } from '../../../forms/flow/Flow';
import type { Submission } from '../../../forms/flow/Submission';
import { PickedFile } from '../../../forms/wizard/PickedFile';
import { getCoverage, loadIsDPM, MedicalAidBloc } from '../../member';
import { changeFamily, joining } from '../changeFamily';
import type { Answers } from './Answers';
import { prepareData } from './prepareData';
import { answersOn, isComplete, type Step, type StepName, wayOf } from './steps';

const documentsIn = (answers: Partial<Answers>): FileDetails[] =>
  Object.values(answersOn(wayOf(answers), answers))
    .filter((answer) => answer instanceof PickedFile)
    .map(({ name, extension, bytes }) => ({ name, extension, bytes, mime: 'application/pdf' }));

const DRAFT = 'new dependant';

/** The answers about the last dependant of whom it isn't known whether he was added. */
export const answersInDoubt = () => savedDraft<Answers>(DRAFT);

async function submitData(answers: Partial<Answers>, request: Submission): Promise<Result> {
  const { memberNumber } = MedicalAidBloc;
  const { name = '' } = answers;
  const dependant = prepareData(answers, memberNumber);
  const change = {
    asked: name,
    what: `request to add ${name}`,
    send: () => addNewDependant(memberNumber, dependant),
    isMade: joining.isMade,
    documents: documentsIn(answers),
  };
  const result = await changeFamily(change, request);
  if (result.status === 'unknown') saveDraft(DRAFT, answers);
  if (result.status === 'accepted' && answersInDoubt()?.name === name) saveDraft(DRAFT, {});
  return result;
}

/** The wizard for a new dependant. */
export class AddRemoveDependantBloc extends Flow<Answers, StepName> {
  private asksForDoctor = false;

  constructor(pages: Steps<Answers, StepName>) {
    super('new dependant', pages, {
      title: 'Add a dependant',
      send: submitData,
      subject: ({ name, idNumber }) => [name, idNumber],
    });
  }

  /** The answers decide which pages there are, and so which one is next. */
  protected override after(name: StepName): StepName | null {
    const names = wayOf(this.given, this.asksForDoctor).map((step) => step.name);
    return names[names.indexOf(name) + 1] ?? null;
  }

  validate = (step: Step): boolean => isComplete(step, this.given);

  /** No total: the number of pages depends on the relationship. */
  override placeOf(name: StepName): { step: number } {
    return { step: super.placeOf(name).step };
  }

  /** Loads whether the plan wants to know the dependant's doctor. If this fails, the page for it is left out. */
  async loadGpNomination(): Promise<void> {
    await getCoverage();
    await loadIsDPM();
    this.asksForDoctor = await gpNomination();
  }
}

import { addNewDependant } from '../../../clients/administrator/dependants';
import { gpNomination } from '../../../clients/product/membership';
import type { FileDetails } from '../../../core/models/FileDetails';
import type { Result } from '../../../core/models/Result';
import { PickedFile } from '../../../forms/blocks/PickedFile';
import { saveDraft, savedDraft } from '../../../forms/drafts';
import { RequestKind } from '../../../forms/flow/RequestKind';
import type { Submission } from '../../../forms/flow/Submission';
import { getCoverage, loadIsDPM } from '../../member';
import { changeFamily, joining } from '../changeFamily';
import type { DependantAnswers } from './DependantAnswers';
import { prepareData } from './prepareData';
import { relevant } from './steps';

const documentsIn = (answers: Partial<DependantAnswers>): FileDetails[] =>
  Object.values(relevant(answers))
    .filter((answer) => answer instanceof PickedFile)
    .map(({ name, extension, bytes }) => ({ name, extension, bytes, mime: 'application/pdf' }));

const DRAFT = 'new dependant';

/** The answers about the last dependant of whom it isn't known whether he was added. */
export const answersInDoubt = () => savedDraft<DependantAnswers>(DRAFT);

async function submitData(answers: Partial<DependantAnswers>, request: Submission): Promise<Result> {
  const { name = '' } = answers;
  const dependant = prepareData(answers);
  const change = {
    asked: name,
    what: `request to add ${name}`,
    call: () => addNewDependant(dependant),
    isMade: joining.isMade,
    documents: documentsIn(answers),
  };
  const result = await changeFamily(change, request);
  if (result.status === 'unknown') saveDraft(DRAFT, answers);
  if (result.status === 'accepted' && answersInDoubt()?.name === name) saveDraft(DRAFT, {});
  return result;
}

export const newDependant = new RequestKind('new dependant', submitData, ({ name, idNumber }) => [name, idNumber]);

/** Whether the plan wants to know the dependant's doctor. If this can't be loaded, the page for it is left out. */
export async function loadGpNomination(): Promise<boolean> {
  await getCoverage();
  await loadIsDPM();
  return gpNomination();
}

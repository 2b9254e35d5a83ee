import { flag, type Kind, list, named, nested, or, record, required, text, whole } from '../../../core/records';

/** Questionnaires have branches, so the number of steps in a definition means nothing. */
const unknown: Kind<null> = { read: () => null };

/** Leads to another step when the answer matches `responseValue`. */
class Condition extends record({
  responseValue: text,
  /** If it is missing or negative, the `NextStep` decides. */
  stepId: whole,
  path: text,
}) {}

/** The step that follows, and the label of the button to it. */
export class NextStep extends record({
  nextButtonLabel: text,
  stepId: whole,
  conditions: or(list(nested(Condition)), []),
}) {}

/** The question of a step, and its control. */
export class WizardWidget extends record({
  /** The key under which the answer is sent. */
  responseKey: text,
  type: text,
  inputType: text,
  hint: text,
  initialValue: text,
  label: text,
  validationText: text,
  required: flag,
  options: or(list(text), []),
  /** The back end's own spelling. */
  allowMulipleSelection: flag,
  text,
}) {}

export class StepDetail extends record({
  title: text,
  content: text,
  stepId: whole,
  wizardWidget: required(nested(WizardWidget)),
  nextStep: required(nested(NextStep)),
}) {}

/** A questionnaire as the product back end defines it. */
export class QuestionnaireDetails extends record({
  stepDetails: required(list(nested(StepDetail))),
  /** Ids of the steps whose button sends the answers. */
  submitOn: required(list(whole)),
  numberOfSteps: unknown,
  /** The address to which the answers are sent. */
  url: text,
  authorisation: text,
  contentType: named('content-type', text),
  title: text,
}) {}

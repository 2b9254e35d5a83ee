import { flag, type Kind, list, named, nested, or, record, required, text, whole } from '../../../core/records';

/** Branches make the number of steps unknown, whatever a definition says. */
const unknown: Kind<null> = { read: () => null, write: (value) => value };

/** Leads to another step when the answer reads like `responseValue`. */
class Condition extends record({
  responseValue: text,
  /** None, or a negative one, leaves the choice to the `NextStep`. */
  stepId: whole,
  path: text,
}) {}

/** The way on from a step. */
export class NextStep extends record({
  nextButtonLabel: text,
  stepId: whole,
  conditions: or(list(nested(Condition)), []),
}) {}

/** What a step asks, and with which control. */
export class WizardWidget extends record({
  /** The name under which the answer is sent. */
  responseKey: text,
  type: text,
  inputType: text,
  hint: text,
  initialValue: text,
  label: text,
  validationText: text,
  required: flag,
  options: or(list(text), []),
  /** Spelt as the back end spells it. */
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
  /** Where the answers go. */
  url: text,
  authorisation: text,
  contentType: named('content-type', text),
  title: text,
}) {}

import type { FormEntry } from '../../core/models/FormEntry';
import { User } from '../../core/models/User';
import { usePage } from '../../core/Nav';
import { getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { CustomForm } from '../../forms/CustomForm';
import type { Answers } from '../../forms/checkFields';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Page } from '../../kit/Page';

interface Props {
  fields: readonly FormEntry[];
  title: string;
  buttonText?: string;
  /** Whose details the form begins with. */
  user: User;
}

const textsOf = (user: User): Answers =>
  Object.fromEntries(
    Object.entries(user.toMap()).filter((entry): entry is [string, string] => typeof entry[1] === 'string'),
  );

/** Edits some of a person's details. Closes with a person made of the answers alone, and saves nothing. */
export function ProfileEditorPage({ fields, title, buttonText = getString().save, user }: Props) {
  const { close } = usePage();
  return (
    <Page appBar={<AppBarWidget title={title} backgroundColor={getColor('ProfileEditorPage', 'color1')} />}>
      <CustomForm
        fields={fields}
        initialValues={textsOf(user)}
        buttonText={buttonText}
        callback={(answers) => close(User.fromMap(answers))}
      />
    </Page>
  );
}

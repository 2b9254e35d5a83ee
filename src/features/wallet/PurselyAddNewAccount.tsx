import { useEffect } from 'react';
import { BankAcc } from '../../clients/administrator/banking/BankAccountDetails';
import { logPath } from '../../core/log/usageLog';
import { type Asking, usePage } from '../../core/Nav';
import { own } from '../../core/records';
import { boldText, largeText } from '../../core/style';
import { getString } from '../../core/Variables';
import { CustomForm } from '../../forms/CustomForm';
import type { Answers } from '../../forms/checkFields';
import { accountTypes, formTables } from '../../forms/formTables';
import { useDraft } from '../../forms/useDraft';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { Page } from '../../kit/Page';
import { Text } from '../../kit/Text';
import { useAccountSaving } from './useAccountSaving';

/** Closes with the account's number once it is saved. */
export const NEW_ACCOUNT = '/pursely-add-new-bank-account' as Asking<string>;

export function PurselyAddNewAccount() {
  const { close } = usePage(NEW_ACCOUNT);
  const { task, save } = useAccountSaving();
  const { draft, keep, forget, formKey, draftNotice } = useDraft<Answers>('new wallet account', {});
  useEffect(() => void logPath('/pursely-add-new-bank-account'), []);
  const { purselyName, purselyCompleteDetailsToProceed, done } = getString();
  const submit = async (answers: Answers) => {
    const account = BankAcc.fromMap({ ...answers, accountType: own(accountTypes, answers.accountType ?? '') });
    keep(answers);
    if (!(await save(account))) return;
    forget();
    close(account.accountNumber);
  };
  return (
    <LoadingPage task={task}>
      <Page isForm appBar={<AppBarWidget title={purselyName} />}>
        {draftNotice}
        <CustomForm
          key={formKey}
          initialValues={draft}
          header={
            <Text heading={2} style={[largeText, boldText, { marginBottom: 20 }]}>
              {purselyCompleteDetailsToProceed}
            </Text>
          }
          fields={formTables().backDetails}
          sends
          buttonText={done}
          callback={submit}
        />
      </Page>
    </LoadingPage>
  );
}

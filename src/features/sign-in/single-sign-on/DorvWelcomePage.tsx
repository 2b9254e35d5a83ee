import { useState } from 'react';
import { RequiredForm } from '../../../forms/RequiredForm';
import { LogoPage } from '../../../kit/LogoPage';
import { checkDetails, membershipFields, principal } from '../fields';
import { useMemberCheck } from './useMemberCheck';

/** Asks new users for their member number and dependant code. */
export function DorvWelcomePage() {
  const { task, check } = useMemberCheck();
  const [fields] = useState(membershipFields);
  return (
    <LogoPage
      styleKey="DorvWelcomePage"
      heading="Welcome"
      text="Please enter your member number and dependant code below"
      task={task}
    >
      <RequiredForm
        fields={fields}
        initialValues={principal}
        label="Submit"
        missing={['Missing details', checkDetails]}
        callback={({ memberNumber = '', dependantCode = '' }) => check({ memberNumber, dependantCode })}
      />
    </LogoPage>
  );
}

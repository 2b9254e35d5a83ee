import { useState } from 'react';
import { injected } from '../../core/injected';
import { usePage } from '../../core/Nav';
import { getColor } from '../../core/style';
import { configuration, getString, Variables } from '../../core/Variables';
import { OptionsWizardPage } from '../../forms/pickers/OptionsWizardPage';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LoadState, useLoaded } from '../../kit/Load';
import { Page } from '../../kit/Page';
import { EmptySection } from '../../kit/prompts/EmptySection';
import { ConversationPage } from './ConversationPage';
import { SupportChat } from './SupportChat';
import { sendEmail } from './sendEmail';

const appBar = () => (
  <AppBarWidget
    title={getString().departments}
    showHelpButton={false}
    backgroundColor={getColor('ComposeMessageWidget', 'color1')}
  />
);

/** Lets the member choose a department. The departments only answer members who are signed in. */
export const DepartmentsPage = () => (Variables.primaryUser ? <Departments /> : <WithoutSignIn />);

function WithoutSignIn() {
  const hasEmail = Boolean(configuration().supportEmail);
  return (
    <Page appBar={appBar()}>
      <EmptySection
        asset="assets/images/livechat.png"
        title="Please sign in to chat"
        message={
          hasEmail ? "If you can't sign in, write to us. We answer by e-mail." : 'We need to know who is asking.'
        }
        label={hasEmail ? 'Send an e-mail' : undefined}
        onPress={() => void sendEmail()}
      />
    </Page>
  );
}

const loadDepartments = () => SupportChat.instance.getDepartments();

function Departments() {
  const { close } = usePage();
  const [departments, tryAgain] = useLoaded(loadDepartments, null, 'once');
  const [chosen, setChosen] = useState(-1);
  const text = getString();
  if (typeof departments === 'string') {
    return (
      <Page appBar={appBar()} scrolls={false} flush>
        <LoadState state={departments} text={text.loadingSupportAgents} onRetry={tryAgain} onCancel={() => close()} />
      </Page>
    );
  }
  if (departments.length === 0) {
    return (
      <Page appBar={appBar()}>
        <EmptySection
          asset="assets/images/error.png"
          message={text.couldNotLoadDepartments}
          label={text.tryAgain}
          onPress={tryAgain}
        />
      </Page>
    );
  }
  const goOn = () => {
    const department = departments[chosen];
    if (!department) return injected.openSupport();
    SupportChat.instance.department = department;
    void ConversationPage.nav(SupportChat.instance);
  };
  return (
    <OptionsWizardPage
      title={text.departments}
      appBar={appBar()}
      question={text.pleaseChooseADepartment}
      // It opens the support page. Without an e-mail address that offers only the way back here.
      options={[
        ...departments.map(({ value }) => value ?? ''),
        ...(configuration().supportEmail ? [text.appSupport] : []),
      ]}
      singleSelect
      showChecks
      onSelect={setChosen}
      buttonText={text.next}
      onButton={goOn}
    />
  );
}

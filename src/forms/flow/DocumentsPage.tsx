import { useState } from 'react';
import { usePage } from '../../core/Nav';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { BlocksPage } from '../wizard/BlocksPage';
import { FormFilePickerWidget } from '../wizard/FormFilePickerWidget';
import type { PickedFile } from '../wizard/PickedFile';
import { StepTitleWidget } from '../wizard/StepTitleWidget';
import { pendingRequests } from './pendingRequests';
import type { Send } from './submit';
import { useSubmit } from './useSubmit';

/** The kind of request that sends documents after an earlier one. */
export const LATE_DOCUMENTS = 'late documents';

interface Props {
  title: string;
  upload: Send<readonly PickedFile[]>;
}

/** Sends documents that should have followed an earlier request. The page's arguments tell which. */
export function DocumentsPage({ title, upload }: Props) {
  const { args, close } = usePage();
  const [documents, setDocuments] = useState<readonly PickedFile[] | null>(null);
  const { task, send } = useSubmit(LATE_DOCUMENTS, { refusal: 'Documents not sent', text: 'Sending your documents' });
  const submit = async () => {
    if (!(await send(documents ?? [], upload, args))) return;
    void pendingRequests.removeMissing(args);
    await AlertPage.show('Success', 'Your documents were sent', ['OK']);
    close();
  };
  return (
    <LoadingPage task={task}>
      <BlocksPage
        title={title}
        header={<StepTitleWidget step={0} title="Which documents are still to be sent?" />}
        sends
        canGoOn={documents !== null}
        onNext={submit}
      >
        <FormFilePickerWidget
          required
          allowMultiple
          name="documents"
          selectedLabel="Selected documents"
          onChanged={(report) => setDocuments(report.documents ?? null)}
        />
      </BlocksPage>
    </LoadingPage>
  );
}

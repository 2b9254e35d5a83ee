import { useState } from 'react';
import { type Args, usePage } from '../../core/Nav';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { BlocksPage } from '../blocks/BlocksPage';
import { FormFilePickerWidget } from '../blocks/FormFilePickerWidget';
import type { PickedFile } from '../blocks/PickedFile';
import { StepTitleWidget } from '../blocks/StepTitleWidget';
import { pendingRequests } from './pendingRequests';
import type { RequestKind } from './RequestKind';
import { useSubmit } from './useSubmit';

export interface LateDocuments {
  documents: readonly PickedFile[];
  /** Tell which request they belong to. */
  args: Args;
}

interface Props {
  title: string;
  request: RequestKind<LateDocuments>;
}

/** Sends documents that should have followed an earlier request. The page's arguments tell which. */
export function DocumentsPage({ title, request }: Props) {
  const { args, close } = usePage();
  const [documents, setDocuments] = useState<readonly PickedFile[] | null>(null);
  const { task, send } = useSubmit(request, { refusal: 'Documents not sent', text: 'Sending your documents' });
  const submit = async () => {
    if (!(await send({ documents: documents ?? [], args }))) return;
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

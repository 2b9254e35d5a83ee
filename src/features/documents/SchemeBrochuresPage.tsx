import { getBrochurePDF, getSchemeBrochures } from '../../clients/product/documents';
import type { Document } from '../../clients/product/documents/Document';
import { icons } from '../../core/icons';
import { usePage } from '../../core/Nav';
import { getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LoadPage } from '../../kit/LoadPage';
import { ListRow } from '../../kit/lists/ListRow';
import { RowList } from '../../kit/lists/RowList';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { EmptySection } from '../../kit/prompts/EmptySection';
import { type Task, useTask } from '../../kit/useTask';
import { showDocument } from './showDocument';

function open({ title, pdf }: Document, task: Task): void {
  const name = title ?? '';
  const advice = getString().pleaseContactSupport;
  void showDocument(task, { title: name, fetch: () => getBrochurePDF(name, pdf), waiting: name, advice });
}

export function SchemeBrochuresPage() {
  const { close } = usePage();
  const task = useTask();
  const { schemeBrochures, noDocumentsFound, ok } = getString();
  return (
    <LoadingPage task={task} cancellable popOnCancel>
      <LoadPage
        scrolls={false}
        appBar={<AppBarWidget title={schemeBrochures} backgroundColor={getColor('SchemeBrochuresPage', 'color1')} />}
        from={getSchemeBrochures}
      >
        {(brochures) => (
          <RowList
            items={brochures}
            keyOf={({ title }) => title}
            nothing={<EmptySection message={noDocumentsFound} label={ok} onPress={() => close()} />}
            row={(brochure) => (
              <ListRow
                sharesIcon
                title={brochure.title ?? ''}
                description={brochure.document_summary}
                icon={icons.cross}
                onPress={() => open(brochure, task)}
              />
            )}
          />
        )}
      </LoadPage>
    </LoadingPage>
  );
}

import { getConsultations, getDocumentData, getHealthRecords } from '../../../clients/virtual-care/healthRecords';
import type { SavedFile, VcConsultation } from '../../../clients/virtual-care/healthRecords/VcConsultation';
import { momentThere } from '../../../clients/virtual-care/partnerTime';
import { DateUtil } from '../../../core/dates';
import { extensionOf } from '../../../core/files/mimeTypes';
import { sharePicture } from '../../../core/files/share';
import { Nav } from '../../../core/Nav';
import { needed } from '../../../core/records';
import { base64ToBytes } from '../../../core/utils';
import { ImageViewPage } from '../../../kit/documents/ImageViewPage';
import { PDFPage } from '../../../kit/documents/PDFPage';
import type { HealthStoryBloc, StoryItem, StorySource } from '../../health-story';

const PROVIDER = '/provider-details';

const fullName = (first?: string | null, last?: string | null): string => [first, last].filter(Boolean).join(' ');

function openProvider({ consultation }: VcConsultation): Promise<unknown> {
  const { organizationName, examinerFirstName, examinerSurname, practiceNumber } = consultation ?? {};
  const provider = new URLSearchParams({
    companyName: organizationName ?? '',
    name: fullName(examinerFirstName, examinerSurname),
    practiceNumber: practiceNumber ?? '',
  });
  return Nav.push(`${PROVIDER}?${provider}`);
}

async function openDocument(file: SavedFile, bloc: HealthStoryBloc): Promise<void> {
  const bytes = await bloc.wait(async () => base64ToBytes(needed((await getDocumentData(file)).data, 'data')));
  if (!bytes) return;
  const name = file.fileType ?? '';
  const mime = file.mimeType?.toLowerCase() ?? '';
  const details = { name, extension: extensionOf(name), mime, bytes };
  if (mime === 'application/pdf') PDFPage.nav(name, details);
  else if (/^image\/(png|jpe?g)$/.test(mime))
    await ImageViewPage.nav(details, name, () => sharePicture(details, name, mime));
}

function tell(talk: VcConsultation): StoryItem {
  const { patient, consultation, savedFiles } = talk;
  const { consultationStartDateTime, examinerFirstName, examinerSurname, practiceNumber } = consultation ?? {};
  const timestamp = momentThere(consultationStartDateTime ?? '');
  const files = savedFiles ?? [];
  const documents = {
    title: `${files.length} Documents`,
    items: files.map(({ fileType }) => fileType?.split('.')[0] ?? ''),
    callback: (bloc: HealthStoryBloc, pill: number) => files[pill] && openDocument(files[pill], bloc),
  };
  return {
    title: fullName(examinerFirstName, examinerSurname),
    subtitle1: DateUtil.toHumanReadable(timestamp),
    subtitle2: fullName(patient?.firstName, patient?.surname),
    timestamp,
    items: files.length > 0 ? [documents] : [],
    // Without the practice's number there is nobody to call.
    callback: practiceNumber && Nav.knows(PROVIDER) ? () => openProvider(talk) : undefined,
  };
}

/** The member's video consultations. Those without a start time have not taken place. */
export const consultationStories: StorySource = async () =>
  (await getConsultations()).map(tell).filter(({ timestamp }) => !Number.isNaN(timestamp));

export const healthRecordStories: StorySource = async () => {
  const { consultations } = await getHealthRecords();
  return consultations.map(({ serviceName, visitDate, branchName, assessmentID }) => ({
    title: serviceName,
    subtitle1: visitDate,
    subtitle2: branchName,
    timestamp: Date.parse(visitDate ?? '') || 0,
    callback: assessmentID
      ? () => Nav.push(`/wellness-report?${new URLSearchParams({ assessmentID })}`, null, serviceName)
      : undefined,
  }));
};

import { runInThisContext } from 'node:vm';
import { getConsultations } from '../../../clients/virtual-care/healthRecords';
import { VcConsultation } from '../../../clients/virtual-care/healthRecords/VcConsultation';
import { Nav } from '../../../core/Nav';
import { HealthStoryBloc } from '../../health-story';
import { consultationStories } from './stories';

jest.mock('../../../clients/virtual-care/healthRecords');

const run = { dateRange: null, types: [] };

test('leaves out consultations without a start time', async () => {
  const talks = ['2027-01-05T09:00:00Z', null].map((consultationStartDateTime) =>
    VcConsultation.fromMap({ consultation: { examinerSurname: 'Dube', consultationStartDateTime } }),
  );
  jest.mocked(getConsultations).mockResolvedValue(talks);
  expect(await consultationStories(run)).toMatchObject([
    { title: 'Dube', timestamp: Date.parse('2027-01-05T09:00:00Z') },
  ]);
});

test("reads a time without a time zone as the practice's, and opens only a doctor who can be called", async () => {
  jest.spyOn(Nav, 'knows').mockReturnValue(true);
  const talks = ['0145678', null].map((practiceNumber) =>
    VcConsultation.fromMap({ consultation: { practiceNumber, consultationStartDateTime: '2027-01-05T10:30:00' } }),
  );
  jest.mocked(getConsultations).mockResolvedValue(talks);
  const timestamp = Date.parse('2027-01-05T08:30:00Z');
  runInThisContext("process.env.TZ = 'America/New_York'");
  const [callable, other] = await consultationStories(run);
  expect([callable, other]).toMatchObject([{ timestamp }, { timestamp, callback: undefined }]);
  const push = jest.spyOn(Nav, 'push').mockResolvedValue(null);
  callable?.callback?.(new HealthStoryBloc());
  expect(push.mock.lastCall?.[0]).toContain('practiceNumber=0145678');
});

import { getHealthReport, getHtmlReport } from '../../clients/virtual-care/healthRecords';
import { CallFailure, type FailureReason } from '../../core/http/http';
import { loadReport } from './loadReport';

jest.mock('../../clients/virtual-care/healthRecords');

test.each<[FailureReason, boolean]>([
  ['unreadable', true],
  ['not found', true],
  ['no connection', false],
  ['timed out', false],
])('the outcome "%s" means that nobody can show the report: %s', async (trouble, isFinal) => {
  jest.mocked(getHealthReport).mockResolvedValue({ reports: [{ mimeType: 'JSON', report: '{}' }] } as never);
  jest.mocked(getHtmlReport).mockRejectedValue(new CallFailure(trouble));
  const report = loadReport('A1');
  if (isFinal) expect(await report).toEqual({ mimeType: 'JSON', content: null });
  else await expect(report).rejects.toThrow(trouble);
});

test.each([{ reports: [] }, { reports: [{ mimeType: 'PDF', report: '' }] }])('%j has no report', async (reply) => {
  jest.mocked(getHealthReport).mockResolvedValue(reply as never);
  await expect(loadReport('A1')).rejects.toThrow('not found');
});

import { getHealthReport, getHtmlReport } from '../../clients/virtual-care/healthRecords';
import { CallFailure, type FailureReason } from '../../core/http/http';
import { loadReport } from './loadReport';

jest.mock('../../clients/virtual-care/healthRecords');

test.each<[FailureReason, boolean]>([
  ['unreadable', true],
  ['not found', true],
  ['no connection', false],
  ['timed out', false],
])('the outcome "%s" means that there is no report: %s', async (trouble, isNone) => {
  jest.mocked(getHealthReport).mockResolvedValue({ reports: [{ mimeType: 'JSON', report: '{}' }] } as never);
  jest.mocked(getHtmlReport).mockRejectedValue(new CallFailure(trouble));
  const report = loadReport('A1');
  if (isNone) expect(await report).toEqual({ mimeType: 'JSON', content: null });
  else await expect(report).rejects.toThrow(trouble);
});

import { csv } from './csv.ts';

test('escapes quotes and commas, and fills missing cells', () => {
  const data = [{ claim: '1', doctor: 'Dr "Bones", Mokoena' }, { claim: '2' }];
  expect(csv({ body: JSON.stringify({ data, name: 'Claims' }) }).body).toBe(
    '"claim","doctor"\r\n"1","Dr ""Bones"", Mokoena"\r\n"2",""\r\n',
  );
});

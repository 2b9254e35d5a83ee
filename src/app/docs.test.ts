import { existsSync, globSync, readFileSync } from 'node:fs';

/** Ignores indentation, which differs within a list. */
const plain = (code: string): string => code.replace(/^ +/gm, '').trim();

const quotes = globSync('docs/*.md').flatMap((page) =>
  [...readFileSync(page, 'utf8').matchAll(/```tsx?\n\s*\/\/ (\S+)\n(.*?)```/gs)].map(([, file = '', code = '']) => ({
    page,
    file,
    code,
  })),
);

test.each(quotes)('$page quotes $file as it is', ({ file, code }) => {
  expect(plain(readFileSync(file, 'utf8'))).toContain(plain(code));
});

test('every file that the documents name exists', () => {
  const files = ['README.md', ...globSync('docs/*.md')].flatMap((page) =>
    [
      ...readFileSync(page, 'utf8').matchAll(/`((?:src|core|kit|forms|clients|features|app|e2e|tools)\/[\w./-]+)`/g),
    ].map(([, file = '']) => file),
  );
  const exists = (file: string) =>
    ['', '.ts', '.tsx'].some((end) => existsSync(file + end) || existsSync(`src/${file}${end}`));
  expect(files.filter((file) => !exists(file))).toEqual([]);
});

test('every package has a line in docs/libraries.md', () => {
  const { dependencies, devDependencies } = JSON.parse(readFileSync('package.json', 'utf8'));
  const page = readFileSync('docs/libraries.md', 'utf8').replaceAll('…/', '@react-native-firebase/');
  expect(Object.keys({ ...dependencies, ...devDependencies }).filter((name) => !page.includes(`\`${name}\``))).toEqual(
    [],
  );
});

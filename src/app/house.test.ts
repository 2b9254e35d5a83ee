import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join, normalize } from 'node:path';
import ts from 'typescript';

const LAYERS = ['core', 'kit', 'forms', 'clients', 'features', 'app'];
/** Packages for drawing. All others are services of the phone. */
const DRAWING =
  /^(expo|react|react-native|react-native-svg|react-native-safe-area-context|lucide-react-native|@expo-google-fonts|@react-navigation)(\/.+)?$/;

interface Import {
  file: string;
  /** A file below `src`, or the name of a package. */
  target: string;
  isPackage: boolean;
}

const sources = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((file) => /\.tsx?$/.test(file));

/** Static and dynamic imports: from 'a', import 'a', import('a'). */
const imports: Import[] = sources.flatMap((file) =>
  [
    ...readFileSync(join('src', file), 'utf8').matchAll(/^(?!\s*(?:\*|\/\/)).*?(?:from |import |import\()'([^']+)'/gm),
  ].map(([, path = '']) => {
    const isPackage = /^[^.#]/.test(path);
    return { file, isPackage, target: isPackage ? path : normalize(join(dirname(file), path)) };
  }),
);
const own = imports.filter(({ isPackage, target }) => !isPackage && !target.startsWith('..'));

const inWords = ({ file, target }: Import): string => `${file} -> ${target}`;
const layerOf = (file: string): number => LAYERS.indexOf(file.split('/')[0] ?? '');
/** Empty outside of `features`. */
const featureOf = (file: string): string => /^features\/([^/]+)/.exec(file)?.[1] ?? '';

test('no layer imports a higher one', () => {
  expect(own.filter(({ file, target }) => layerOf(target) > layerOf(file)).map(inWords)).toEqual([]);
});

test("only core/platform imports the phone's packages", () => {
  const isOutside = (file: string) => !file.startsWith('core/platform/') && !/\.test\.|__mocks__/.test(file);
  const wrong = imports.filter(({ file, target, isPackage }) => isPackage && isOutside(file) && !DRAWING.test(target));
  expect(wrong.map(inWords)).toEqual([]);
});

const betweenFeatures = own.filter(
  ({ file, target }) => featureOf(file) && featureOf(target) && featureOf(file) !== featureOf(target),
);

test('features import each other only through "index" (functions) and "views" (components)', () => {
  const isDoor = (target: string) => /^features\/[^/]+(\/views)?$/.test(target);
  expect(betweenFeatures.filter(({ target }) => !isDoor(target)).map(inWords)).toEqual([]);
});

test('an "index" imports no component', () => {
  const calls = own.filter(({ file }) => /^features\/[^/]+\/index\.ts$/.test(file));
  expect(calls.filter(({ target }) => existsSync(join('src', `${target}.tsx`))).map(inWords)).toEqual([]);
});

/** Drops the imports that can't be part of a cycle, until nothing changes. What is left is cycles and what links them. */
function cyclesIn(links: readonly (readonly [from: string, to: string])[]): string[] {
  const from = new Set(links.map(([module]) => module));
  const to = new Set(links.map(([, module]) => module));
  const left = links.filter(([importer, imported]) => to.has(importer) && from.has(imported));
  return left.length < links.length ? cyclesIn(left) : left.map((link) => link.join(' -> '));
}

test('features have no circular imports', () => {
  expect(cyclesIn(betweenFeatures.map(({ file, target }) => [featureOf(file), featureOf(target)]))).toEqual([]);
});

test('files have no circular imports, not even of types', () => {
  const moduleOf = (file: string) => file.replace(/(\/index)?\.tsx?$/, '');
  // The shared state needs the types of the configuration and the member, which read the state.
  const isState = ({ file, target }: Import) =>
    /^core\/(Variables|session)\.ts$/.test(file) && /^core\/(config|models)\//.test(target);
  const links = own.filter((link) => !isState(link)).map(({ file, target }) => [moduleOf(file), target] as const);
  expect(cyclesIn(links)).toEqual([]);
});

test('a request is declared outside of components, where it sees only its answers', () => {
  const wrong = sources.filter((file) => {
    const text = readFileSync(join('src', file), 'utf8');
    if (/\.test\.|__mocks__/.test(file) || !text.includes('new RequestKind')) return false;
    let isInside = false;
    const visit = (node: ts.Node, depth: number): void => {
      if (ts.isNewExpression(node) && node.expression.getText() === 'RequestKind' && depth > 0) isInside = true;
      node.forEachChild((child) => visit(child, depth + Number(ts.isFunctionLike(node))));
    };
    visit(ts.createSourceFile(file, text, ts.ScriptTarget.Latest, true, ts.ScriptKind.TSX), 0);
    return isInside;
  });
  expect(wrong).toEqual([]);
});

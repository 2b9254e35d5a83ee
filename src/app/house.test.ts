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
const textOf = (file: string): string => readFileSync(join('src', file), 'utf8');
const isTest = (file: string): boolean => /\.test\.|__mocks__/.test(file);

/** Static and dynamic imports: from 'a', import 'a', import('a'). */
const imports: Import[] = sources.flatMap((file) =>
  [...textOf(file).matchAll(/^(?!\s*(?:\*|\/\/)).*?(?:from |import |import\()'([^']+)'/gm)].map(([, path = '']) => {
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
  const isOutside = (file: string) => !file.startsWith('core/platform/') && !isTest(file);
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

const treeOf = (file: string): ts.SourceFile =>
  ts.createSourceFile(file, textOf(file), ts.ScriptTarget.Latest, true, ts.ScriptKind.TSX);

const withAllIn = (node: ts.Node): ts.Node[] => {
  const parts: ts.Node[] = [];
  node.forEachChild((child) => void parts.push(...withAllIn(child)));
  return [node, ...parts];
};

/** What the calls of this name run, also by way of the file's own functions. Components are left out: they wait for a tap. */
function runBy(name: string, file: string): { calls: ts.Node[]; code: ts.Node[] } {
  const all = withAllIn(treeOf(file));
  const functions = new Map(
    all
      .filter((node) => ts.isFunctionDeclaration(node) || ts.isVariableDeclaration(node))
      .map((node) => [node.name?.getText() ?? '', node]),
  );
  const follow = (start: ts.Node): ts.Node[] =>
    withAllIn(start).flatMap((node) => {
      const called = ts.isIdentifier(node) && /^[a-z]/.test(node.text) && functions.get(node.text);
      return called && functions.delete(node.text) ? [node, ...follow(called)] : node;
    });
  const isCall = (node: ts.Node) => ts.isCallExpression(node) || ts.isNewExpression(node);
  const calls = all.filter((node) => isCall(node) && node.expression.getText() === name);
  return { calls, code: calls.flatMap(follow) };
}

test('a request sees only its answers: it is declared outside of components, and reads no variable of its module', () => {
  const wrong = sources.filter((file) => {
    const text = textOf(file);
    if (isTest(file) || !text.includes('new RequestKind')) return false;
    const { calls, code } = runBy('RequestKind', file);
    const variables = [...text.matchAll(/^(?:export )?let (\w+)/gm)].map(([, name]) => name);
    const reads = code.some((node) => ts.isIdentifier(node) && variables.includes(node.text));
    return reads || calls.some((call) => ts.findAncestor(call, ts.isFunctionLike));
  });
  expect(wrong).toEqual([]);
});

test('a promise that "try" returns is awaited, or "catch" would never see its failure', () => {
  const isLost = (node: ts.Node): boolean => {
    if (!ts.isReturnStatement(node) || node.expression?.kind !== ts.SyntaxKind.CallExpression) return false;
    const work = ts.findAncestor(node, ts.isFunctionLike);
    const guard = ts.findAncestor(node, (outer) => outer === work || ts.isTryStatement(outer));
    const isGuarded = guard && ts.isTryStatement(guard) && node.pos < guard.tryBlock.end;
    const isAsync = work && ts.getCombinedModifierFlags(work) & ts.ModifierFlags.Async;
    return Boolean(isGuarded && isAsync) && !/\bawait\b/.test(node.getText());
  };
  const wrong = sources.filter(
    (file) => !isTest(file) && textOf(file).includes('try {') && withAllIn(treeOf(file)).some(isLost),
  );
  expect(wrong).toEqual([]);
});

test('an effect sends no request, and opens a page only after `untilUserIdle`', () => {
  const wrong = sources.filter((file) => {
    const text = textOf(file);
    if (isTest(file) || !text.includes('useEffect(')) return false;
    const { code } = runBy('useEffect', file);
    const calls = code.filter(ts.isCallExpression).map(({ expression }) => expression.getText());
    const sends = /flow\/(submit|useSubmit)'/.test(text) && calls.some((call) => /^(submit|send)$/.test(call));
    const opens = calls.some((call) => /^(Nav\.(push|open)|AlertPage\.\w+)$/.test(call));
    return sends || (opens && !text.includes('untilUserIdle'));
  });
  expect(wrong).toEqual([]);
});

/** Variables, collections and observers that a module has from its start to the end of the app. */
const MEMORY =
  /^(export )?let |^(export )?const .* = new (Map|Set|Observer)\b.*\((null)?\);|^ {2}(\w+: (null as|new Observer)|(private )?static (?!readonly)\w+[:=])/m;

test('clients keep no answers, and other modules clear in `onMemberChange` what they keep of a member', () => {
  const keepsTooMuch = (file: string) => {
    const text = textOf(file);
    if (file.startsWith('clients/')) return MEMORY.test(text) || text.includes('/core/stores/');
    return /^(features|forms)\//.test(file) && MEMORY.test(text) && !/on(MemberChange|Invalidate)\(/.test(text);
  };
  const known = [
    // Connections, sessions and keys.
    'clients/administrator/authorisations/FacilityAuthorisationRequest.ts',
    'clients/health-score/Ombrix.ts',
    'clients/health-score/healthKit.ts',
    'clients/messaging/QuorvelAPI.ts',
    'clients/messaging/WebSocketAPI.ts',
    'clients/questionnaires/KeloAuthIntegrations.ts',
    'clients/virtual-care/Zazazuz.ts',
    // The same for everybody.
    'clients/product/Organisation.ts',
    'features/health-story/sources.ts',
    'features/home/sessionTimeout.ts',
    'features/home/startUp.ts',
    'features/medication/ReminderPage.tsx',
    'features/sign-in/Integrations.ts',
  ];
  expect(sources.filter((file) => !isTest(file) && keepsTooMuch(file) && !known.includes(file))).toEqual([]);
});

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
/** Without tests. */
const modules = sources.filter((file) => !/\.test\.|__mocks__/.test(file));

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
  const isOutside = (file: string) => !file.startsWith('core/platform/') && modules.includes(file);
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

test('no feature imports the two menus that open all others', () => {
  expect(betweenFeatures.filter(({ target }) => /^features\/(home|medical-aid)\b/.test(target)).map(inWords)).toEqual(
    [],
  );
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
function runBy(name: string, file: string): ts.Node[] {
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
  return all.filter((node) => isCall(node) && node.expression.getText() === name).flatMap(follow);
}

test('a request sees only its answers: it is declared outside of components, and reads no variable of its module', () => {
  const wrong = modules.filter((file) => {
    if (!textOf(file).includes('new RequestKind')) return false;
    const variables = [...textOf(file).matchAll(/^(?:export )?let (\w+)/gm)].map(([, name]) => name);
    return runBy('RequestKind', file).some((node) =>
      ts.isNewExpression(node)
        ? node.expression.getText() === 'RequestKind' && ts.findAncestor(node, ts.isFunctionLike)
        : ts.isIdentifier(node) && variables.includes(node.text),
    );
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
  const wrong = modules.filter((file) => textOf(file).includes('try {') && withAllIn(treeOf(file)).some(isLost));
  expect(wrong).toEqual([]);
});

/** Functions of `clients` that change something in a back end. Sign-ins have a life of their own. */
const changes = modules
  .filter((file) => /^clients\/(?!sign-on\/|avatar\/)/.test(file))
  .flatMap((file) => textOf(file).split('\n\n'))
  .filter((part) => part.includes('Promise<Result>'))
  .flatMap((part) => /^export (?:async )?(?:function|const) (\w+)/m.exec(part)?.[1] ?? []);

test('a feature changes something only through a `RequestKind`, from which `submit` makes the `Submission`', () => {
  const imports = new RegExp(`^import [^;]*\\b(${changes.join('|')})\\b[^;]*/clients/`, 'm');
  const isWrong = (text: string) =>
    text.includes('new Submission(') || (imports.test(text) && !/RequestKind|Submission|Sending/.test(text));
  const wrong = modules.filter((file) => featureOf(file) && isWrong(textOf(file)));
  // Nobody minds a second e-mail to herself, or a second rating.
  expect(wrong.sort()).toEqual(['features/claims/exportClaims.ts', 'features/providers/sendRating.ts']);
});

const callsInEffects = (file: string): string[] =>
  runBy('useEffect', file).flatMap((node) => (ts.isCallExpression(node) ? node.expression.getText() : []));

test('an effect sends no request', () => {
  const senders = modules.filter((file) => /flow\/(submit|useSubmit)'/.test(textOf(file)));
  expect(senders.filter((file) => callsInEffects(file).some((call) => /^(submit|send)$/.test(call)))).toEqual([]);
});

const OPENS = /\b(Nav\.(push|open)|AlertPage\.\w+|\w+\.nav)\b/;

test('what opens a page without a tap waits for `untilUserIdle`: effects, and what the home starts', () => {
  const started = [...textOf('app/wiring.ts').matchAll(/homeShown\.add\([^;]+\.(\w+)\(\)/g)].map(([, name]) => name);
  const isStarted = new RegExp(`^export async function (${started.join('|')})\\b`, 'm');
  const opens = (file: string) =>
    isStarted.test(textOf(file)) ? OPENS.test(textOf(file)) : callsInEffects(file).some((call) => OPENS.test(call));
  expect(modules.filter((file) => !textOf(file).includes('untilUserIdle') && opens(file))).toEqual([]);
});

test('a failure is passed on, never taken for an empty list or 0', () => {
  const hidden = /\.catch\(\(\) => (\[\]|0)\)/;
  expect(modules.filter((file) => /^(clients|features)\//.test(file) && hidden.test(textOf(file)))).toEqual([]);
});

/** What a module has from its start to the end of the app: variables, observers, and collections but those of functions. */
const MEMORY =
  /^(export )?let |^(export )?const .* = new (Map(?!<string, \(\) =>)|Set|Observer)\b.*\((null)?\);|^ {2}(\w+: (null as|new Observer)|(private )?static (?!readonly)\w+[:=])/m;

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
    'features/home/sessionTimeout.ts',
    'features/home/startUp.ts',
    'features/medication/ReminderPage.tsx',
    'features/sign-in/Integrations.ts',
  ];
  expect(modules.filter((file) => keepsTooMuch(file) && !known.includes(file))).toEqual([]);
});

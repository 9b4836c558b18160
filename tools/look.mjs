// Draws screens and components to PNG files in shots/, without a browser:
//   npm run look -- ui://示例/组件_军功榜 LayerRank [--size 720x1480] [--page com_own.名次=我] [--watch]
//   npm run look -- SceneBattleNew --at 12.5,12.6,12.7
//   npm run look -- --strip
// Screens are found by class name in the examples beside the designs. Dots in --page lead to nested components.
// --at sets the time of each picture, in seconds after the opening. --watch redraws after each edit below ui/ and src/.
// --strip draws the README's screenshots to docs/.
import { spawn } from 'node:child_process';
import { mkdirSync, readdirSync, readFileSync, watch, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { parseArgs } from 'node:util';
import { drawStrip } from './strip.mjs';
import { createTypeScriptRunner } from './typescript-runner.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));
const designFolder = join(root, 'ui');

const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: {
    size: { type: 'string', default: '720x1280' },
    page: { type: 'string', multiple: true, default: [] },
    at: { type: 'string' },
    watch: { type: 'boolean', default: false },
    strip: { type: 'boolean', default: false },
  },
});
const [width, height] = values.size.split('x').map(Number);
const wishes = {
  display: { width, height },
  pages: values.page.map(page => page.split('=')),
  moments: values.at?.split(',').map(Number),
};
if (values.strip) {
  console.log(await drawStrip());
  process.exit();
}
if (positionals.length !== 1) process.exit(await drawApart());
const [name] = positionals;
const address = name.startsWith('ui://') ? name : addressOfClass(name);

const runner = createTypeScriptRunner({
  // Load designs by package, like the client does.
  modules: {
    'virtual:designs': () => ({ packages: packageLoaders() }),
    'virtual:tables': allTables,
  },
});
const { picturesOf } = await runner.import(join(root, 'design/look/picture-of.ts'));
const { Designs } = await runner.import(join(root, 'design/designs.ts'));
const designs = new Designs(runner.import);

await drawAll();
if (values.watch) watchSources();

/** Draws each screen in its own process, because examples modify shared services. */
async function drawApart() {
  const options = process.argv.slice(2).filter(argument => !positionals.includes(argument));
  const waiting = [...positionals];
  let failures = 0;
  const drawNext = async () => {
    for (let next = waiting.shift(); next; next = waiting.shift()) {
      const child = spawn(process.execPath, [process.argv[1], next, ...options], { stdio: 'inherit' });
      failures += await new Promise(resolve => child.on('close', code => resolve(code === 0 ? 0 : 1)));
    }
  };
  const atOnce = values.watch ? positionals.length : Math.ceil(availableParallelism() / 4);
  await Promise.all(Array.from({ length: atOnce }, drawNext));
  return failures ? 1 : 0;
}

async function drawAll() {
  mkdirSync(join(root, 'shots'), { recursive: true });
  for (const { state, moment, png } of await picturesOf(address, designs, runner.import, wishes)) {
    const ending = `${state === 'fullest' ? '-fullest' : ''}${moment === undefined ? '' : `@${moment}`}`;
    const file = `shots/${address.split('/').at(-1)}${ending}.png`;
    writeFileSync(join(root, file), png);
    console.log(file);
  }
}

function packageLoaders() {
  const load = name => async () => ({ default: await designs.compilePackage(name) });
  return Object.fromEntries(designs.packageNames().map(name => [name, load(name)]));
}

async function allTables() {
  const { tables } = await runner.import(join(root, 'tools/ref/tables.ts'));
  return {
    packs: [{ tables: [...tables.keys()], load: async () => ({ default: Object.fromEntries(tables) }) }],
  };
}

function watchSources() {
  let drawing = Promise.resolve();
  for (const folder of [designFolder, join(root, 'src')]) {
    watch(folder, { recursive: true }, (_event, name) => {
      runner.invalidate(join(folder, name));
      designs.forget();
      drawing = drawing.then(drawAll).catch(error => console.error(error.message));
    });
  }
}

function addressOfClass(name) {
  const word = new RegExp(`\\b${name}\\b`);
  const example = readdirSync(designFolder, { recursive: true }).find(
    file => file.endsWith('.example.ts') && word.test(readFileSync(join(designFolder, file), 'utf8')),
  );
  if (example) return `ui://${example.replace('.example.ts', '').replaceAll('\\', '/')}`;
  console.error(`No example under ui/ names ${name}`);
  process.exit(1);
}

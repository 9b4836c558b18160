// Draws screens and their parts to PNG files in shots/, without a browser:
//   npm run look -- ui://示例/组件_军功榜 LayerRank [--size 720x1480] [--page com_own.名次=我] [--watch]
//   npm run look -- SceneBattleNew --at 12.5,12.6,12.7
// A screen's class is found by its name in the examples beside the designs. Dots in a page lead to nested parts.
// --at draws moments, in seconds after the opening. --watch draws anew after each edit below ui/ and src/.
import { mkdirSync, readdirSync, readFileSync, watch, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { parseArgs } from 'node:util';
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
  },
});
const [width, height] = values.size.split('x').map(Number);
const wishes = {
  display: { width, height },
  pages: values.page.map(page => page.split('=')),
  moments: values.at?.split(',').map(Number),
};
const addresses = positionals.map(name => (name.startsWith('ui://') ? name : addressOfClass(name)));

const looks = addresses.map(address => ({ address, client: undefined }));

await drawAll();
if (values.watch) watchSources();

async function drawAll() {
  mkdirSync(join(root, 'shots'), { recursive: true });
  for (const look of looks) {
    look.client ??= await newClient();
    const { runner, designs, picturesOf } = look.client;
    for (const { state, moment, png } of await picturesOf(look.address, designs, runner.import, wishes)) {
      const ending = `${state === 'fullest' ? '-fullest' : ''}${moment === undefined ? '' : `@${moment}`}`;
      const file = `shots/${look.address.split('/').at(-1)}${ending}.png`;
      writeFileSync(join(root, file), png);
      console.log(file);
    }
    if (!values.watch) look.client = undefined;
  }
}

/** Each address has a client of its own: examples change services, and others would show it. */
async function newClient() {
  const runner = createTypeScriptRunner({
    // Screens ask for whole packages, as in the client.
    modules: {
      'virtual:designs': () => ({ packages: packageLoaders(designs) }),
      'virtual:tables': () => allTables(runner),
    },
  });
  const { picturesOf } = await runner.import(join(root, 'design/look/picture-of.ts'));
  const { Designs } = await runner.import(join(root, 'design/designs.ts'));
  const designs = new Designs(runner.import);
  return { runner, designs, picturesOf };
}

function packageLoaders(designs) {
  const load = name => async () => ({ default: await designs.compilePackage(name) });
  return Object.fromEntries(designs.packageNames().map(name => [name, load(name)]));
}

async function allTables(runner) {
  const { tables } = await runner.import(join(root, 'tools/ref/tables.ts'));
  return {
    packs: [{ tables: [...tables.keys()], load: async () => ({ default: Object.fromEntries(tables) }) }],
  };
}

function watchSources() {
  let drawing = Promise.resolve();
  for (const folder of [designFolder, join(root, 'src')]) {
    watch(folder, { recursive: true }, (_event, name) => {
      for (const { client } of looks) {
        client.runner.forget(join(folder, name));
        client.designs.forget();
      }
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

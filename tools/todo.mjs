// Lists what is still a placeholder in the client: whole features, single screens, and functions that no way opens.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { createTypeScriptRunner } from './typescript-runner.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));
/**
 * Node can't resolve these two names itself, so the runner answers imports of them with empty
 * collections.
 */
const runner = createTypeScriptRunner({
  modules: { 'virtual:designs': () => ({ packages: {} }), 'virtual:tables': () => ({ packs: [] }) },
});
const load = file => runner.import(join(root, file));

// The client tells the console of its start, which is no part of the list.
console.log = () => {};
// The loads are awaited one after another: the setup has to be complete before client modules run,
// and the services before the features.
await load('test/headless/setup.ts');
const { createServices } = await load('test/headless/create-services.ts');
createServices();
// The features are imported for what they do while loading, and their exports are dropped. A
// folder without an `index.ts` is passed over, because importing that file would fail.
for (const folder of readdirSync(join(root, 'src/features'))) {
  if (readdirSync(join(root, 'src/features', folder)).includes('index.ts')) {
    await load(`src/features/${folder}/index.ts`);
  }
}

const { DI } = await load('src/app/controller/di.ts');
const { coreControllerNames } = await load('src/app/controller/core-controller-names.ts');
const { featureGetters } = await load('src/app/controller/feature-getters.ts');
const { modelNames } = await load('src/app/controller/model-names.ts');
const { jumpTarget } = await load('src/app/game/system-task/jump-targets.ts');
const { tables } = await load('tools/ref/tables.ts');

/** As a text it is nothing: no other function is. */
const isPlaceholder = value => typeof value === 'function' && `${value}` === '';
/**
 * Covers both ways to be absent: a name under which the manager holds nothing, and one that holds
 * a placeholder.
 */
const isMissing = value => value === undefined || isPlaceholder(value);

const controllers = [
  ...coreControllerNames,
  ...Object.values(featureGetters).map(({ controller }) => controller),
];
/**
 * Pairs of name and part, read only now that the features have been loaded. A part that is
 * `undefined` stays in the list, so that it can be reported.
 */
const parts = [
  ...controllers.map(name => [name, DI.CtrlMgr[name]]),
  ...modelNames.map(name => [name, DI.ModelMgr[name]]),
];

/**
 * The first two lists exclude each other: a missing part appears by its own name, and only a
 * present one is searched for placeholders. `Object.keys` sees a part's own properties, so what it
 * inherits from a prototype isn't listed.
 */
const lists = {
  'Controllers and models': parts.filter(([, part]) => isMissing(part)).map(([name]) => name),
  'Parts of others': parts
    .filter(([, part]) => !isMissing(part))
    .flatMap(([name, part]) =>
      Object.keys(part)
        .filter(key => isPlaceholder(part[key]))
        .map(key => `${name}.${key}`),
    ),
  'Functions that no way opens': tables
    .get('functionOpenRef')
    .filter(({ refId }) => !jumpTarget(refId))
    .map(({ refId, name }) => `${name} (${refId})`),
};

for (const [title, entries] of Object.entries(lists)) {
  // Writes to the stream directly, because `console.log` was silenced above.
  process.stdout.write(`${title}: ${entries.length}\n  ${[...new Set(entries)].join(', ')}\n\n`);
}

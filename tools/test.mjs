// `npm test`: runs all checks, quickest first.
import { spawn } from 'node:child_process';
import { mkdirSync, writeFileSync } from 'node:fs';
import { constants, setPriority } from 'node:os';
import { stripVTControlCharacters } from 'node:util';
import { generate } from './generate.mjs';

/** Steps that run with low CPU priority. */
const lowPriority = new Set(['unit']);

/** Maximum number of lines shown for a failed step. Its whole output is saved to `outputFolder`. */
const shownLines = 40;
const outputFolder = '.cache/test';

const bin = name => ['node', `node_modules/${name}`];
const vitest = project => [
  ...bin('vitest/vitest.mjs'),
  // All cores for workers: Vitest's main process needs little CPU.
  ...['run', '--project', project, '--maxWorkers', '100%', '--reporter', './tools/short-reporter.mjs'],
];

const checks = {
  format: [...bin('@biomejs/biome/bin/biome'), 'ci', '--colors=off'],
  types: [...bin('typescript/bin/tsc'), '--noEmit'],
  layers: ['node', 'tools/layers.mjs'],
  cycles: [...bin('oxlint/bin/oxlint'), 'src', 'design', 'sandbox'],
};
const unit = { unit: vitest('unit*') };
const build = { build: [...bin('vite/bin/vite.js'), 'build', '--logLevel', 'warn'] };
const built = {
  // Browser tests mostly wait, so they can run beside other steps.
  browser: vitest('browser'),
  download: ['node', 'tools/first-download.mjs'],
};

function run(name, [command, ...args]) {
  const start = performance.now();
  return new Promise(resolve => {
    const child = spawn(command, args, { stdio: ['ignore', 'pipe', 'pipe'] });
    if (lowPriority.has(name) && child.pid) setPriority(child.pid, constants.priority.PRIORITY_LOW);
    let output = '';
    for (const stream of [child.stdout, child.stderr]) {
      stream.on('data', chunk => {
        output += chunk;
      });
    }
    child.on('close', code => {
      const seconds = ((performance.now() - start) / 1000).toFixed(1);
      const lines = stripVTControlCharacters(output)
        .split('\n')
        .filter(line => line.trim());
      const summary = code === 0 && lines.length ? `: ${lines.at(-1).trim()}` : '';
      console.log(`${name} ${code === 0 ? 'passed' : 'FAILED'} in ${seconds} s${summary}`);
      if (code !== 0) showFailure(name, lines);
      resolve(code === 0);
    });
  });
}

function showFailure(name, lines) {
  console.log(`  ${lines.slice(0, shownLines).join('\n  ')}`);
  if (lines.length <= shownLines) return;
  const file = `${outputFolder}/${name}.txt`;
  mkdirSync(outputFolder, { recursive: true });
  writeFileSync(file, lines.join('\n'));
  console.log(`  … and ${lines.length - shownLines} more lines in ${file}`);
}

let passed = 0;
let failed = 0;

/** Runs steps in parallel. Returns whether all have passed. */
async function runAll(steps) {
  const results = await Promise.all(Object.entries(steps).map(([name, command]) => run(name, command)));
  passed += results.filter(Boolean).length;
  failed += results.filter(result => !result).length;
  return results.every(Boolean);
}

await generate();
if (await runAll(checks)) {
  await Promise.all([runAll(unit), runAll(build).then(isBuilt => isBuilt && runAll(built))]);
}
console.log(`\nsteps: ${passed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);

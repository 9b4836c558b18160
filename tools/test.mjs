// `npm test`: everything that must hold before a change lands, quickest first.
import { spawn } from 'node:child_process';
import { generate } from './generate.mjs';

const bin = name => ['node', `node_modules/${name}`];

/** Steps of one stage run side by side; the next stage starts when all of them have passed. */
const stages = [
  {
    format: [...bin('@biomejs/biome/bin/biome'), 'ci', '--colors=off'],
    types: [...bin('typescript/bin/tsc'), '--noEmit'],
    layers: ['node', 'tools/layers.mjs'],
    cycles: [...bin('oxlint/bin/oxlint'), 'src', 'design', 'sandbox'],
  },
  { unit: [...bin('vitest/vitest.mjs'), 'run', '--project', 'unit'] },
  { build: [...bin('vite/bin/vite.js'), 'build', '--logLevel', 'warn'] },
  {
    browser: [...bin('vitest/vitest.mjs'), 'run', '--project', 'browser'],
    download: ['node', 'tools/first-download.mjs'],
  },
];

function run(name, [command, ...args]) {
  const start = performance.now();
  return new Promise(resolve => {
    const child = spawn(command, args, { stdio: ['ignore', 'pipe', 'pipe'] });
    let output = '';
    for (const stream of [child.stdout, child.stderr]) {
      stream.on('data', chunk => {
        output += chunk;
      });
    }
    child.on('close', code => {
      const seconds = ((performance.now() - start) / 1000).toFixed(1);
      console.log(`\n== ${name}: ${code === 0 ? 'passed' : 'FAILED'} in ${seconds} s\n${output.trimEnd()}`);
      resolve(code === 0);
    });
  });
}

await generate();
let passed = 0;
let failed = 0;
for (const stage of stages) {
  const results = await Promise.all(Object.entries(stage).map(([name, command]) => run(name, command)));
  passed += results.filter(Boolean).length;
  failed += results.filter(result => !result).length;
  if (failed) break;
}
console.log(`\nsteps: ${passed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);

// `npm run roam -- --minutes 30`: taps through the game at random and lists faults, with the seeds that reproduce them.
import { spawn } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { generate } from './generate.mjs';

const { values } = parseArgs({
  options: {
    minutes: { type: 'string', default: '10' },
    workers: { type: 'string', default: '1' },
    /** First seed. Each further run adds 1. Default: random. */
    seed: { type: 'string' },
    /** `new`, `grown` or `rich`. Default: all in rotation. */
    player: { type: 'string' },
    /** Number of taps per run. */
    taps: { type: 'string', default: '1500' },
  },
});

const folder = '.cache/roam';
const players = values.player ? [values.player] : ['new', 'grown', 'rich'];
const end = Date.now() + Number(values.minutes) * 60_000;
const known = new Set();
let seed = Number(values.seed ?? Date.now() % 1_000_000);
let runs = 0;

mkdirSync(folder, { recursive: true });
// Before the runs, which would write the same files at the same time.
await generate();
await Promise.all(Array.from({ length: Number(values.workers) }, work));
console.log(`${runs} runs, ${known.size} faults`);
process.exitCode = known.size ? 1 : 0;

async function work() {
  do {
    runs++;
    const own = seed++;
    await run(own, players[own % players.length], own % 4 === 3);
  } while (Date.now() < end);
}

/** Runs one seed in its own process, to limit memory. */
async function run(seed, player, hasLargeIds) {
  const file = `${folder}/${seed}.txt`;
  rmSync(file, { force: true });
  const env = {
    ...process.env,
    ROAM_SEED: `${seed}`,
    ROAM_TAPS: values.taps,
    ROAM_PLAYER: player,
    ROAM_LARGE_IDS: hasLargeIds ? '1' : '',
    ROAM_FILE: file,
  };
  const command = ['node_modules/vitest/vitest.mjs', 'run', '--project', 'unit', 'test/roam.test.ts'];
  const child = spawn('node', command, { env, stdio: ['ignore', 'pipe', 'pipe'] });
  let output = '';
  for (const stream of [child.stdout, child.stderr]) {
    stream.on('data', chunk => {
      output += chunk;
    });
  }
  const code = await new Promise(resolve => child.on('close', resolve));
  const faults = existsSync(file) ? readFileSync(file, 'utf8').split('\n\n').filter(Boolean) : [];
  const [unhandled] = output.match(/Unhandled [\s\S]{0,2000}/) ?? [];
  if (unhandled) faults.push(`Seed ${seed}: ${unhandled}`);
  else if (code && !faults.length) faults.push(`Seed ${seed} ended early:\n${output.slice(-3000)}`);
  for (const fault of faults) {
    const [what] = fault.split('\n');
    if (!known.has(what)) console.log(`${fault}\n`);
    known.add(what);
  }
}

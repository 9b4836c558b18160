// Keeps what takes long to make, for the next commands.
import { existsSync, mkdirSync, readFileSync, renameSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const folder = fileURLToPath(new URL('../node_modules/.cache/', import.meta.url));
const installedPackages = fileURLToPath(new URL('../node_modules/.package-lock.json', import.meta.url));
/** When this process began. The times of files lag behind the clock a little. */
const start = performance.timeOrigin - 100;

/** The text that `make` gave when it was last asked for this name, which changes with all that the text depends on. */
export async function cacheText(name, make) {
  const file = join(folder, name);
  if (existsSync(file)) return readFileSync(file, 'utf8');
  const text = await make();
  write(file, text);
  return text;
}

/**
 * The text that `make` gave, unless one of the files changed since then that it names as those behind the text. A folder
 * changes with the names of what it holds.
 */
export async function cacheUntilEdited(name, make) {
  const file = join(folder, name);
  if (existsSync(file)) {
    const { text, states } = JSON.parse(readFileSync(file, 'utf8'));
    // A copied project has the paths of the one that it came from.
    const isOurs = installedPackages in states;
    if (isOurs && Object.entries(states).every(([path, state]) => stateOf(path) === state)) return text;
  }
  const { text, files } = await make();
  // What was edited since this process began it may have read before.
  const states = Object.fromEntries(
    [installedPackages, ...files].map(path => [path, isNew(path) ? '' : stateOf(path)]),
  );
  write(file, JSON.stringify({ states, text }));
  return text;
}

function stateOf(path) {
  const { mtimeMs, size } = statSync(path, { throwIfNoEntry: false }) ?? {};
  return `${mtimeMs} ${size}`;
}

function isNew(path) {
  return statSync(path, { throwIfNoEntry: false })?.mtimeMs >= start;
}

function write(file, text) {
  mkdirSync(dirname(file), { recursive: true });
  // In one step: other processes read it meanwhile.
  const written = `${file}.${process.pid}`;
  writeFileSync(written, text);
  renameSync(written, file);
}

// Caches texts on disk that are slow to generate.
import { existsSync, mkdirSync, readFileSync, renameSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const folder = fileURLToPath(new URL('../node_modules/.cache/', import.meta.url));
const installedPackages = fileURLToPath(new URL('../node_modules/.package-lock.json', import.meta.url));
/** Start time of this process, 100 ms earlier because file times lag behind the clock. */
const start = performance.timeOrigin - 100;

/** Returns a cached text, or calls `make`. The name must change with everything that the text depends on. */
export async function cacheText(name, make) {
  const file = join(folder, name);
  if (existsSync(file)) return readFileSync(file, 'utf8');
  const text = await make();
  write(file, text);
  return text;
}

/**
 * Returns a cached text, or calls `make` if one of its source files has changed. `make` returns the text with the paths
 * of these files. A folder counts as changed when files are added or removed.
 */
export async function cacheUntilEdited(name, make) {
  const file = join(folder, name);
  if (existsSync(file)) {
    const { text, states } = JSON.parse(readFileSync(file, 'utf8'));
    // A copied project contains the paths of the original one. Ignore its cache.
    const isOurs = installedPackages in states;
    if (isOurs && Object.entries(states).every(([path, state]) => stateOf(path) === state)) return text;
  }
  const { text, files } = await make();
  // This process may have read an older version of files that were edited after its start. Store those as changed.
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
  // Write and rename, because other processes may read the file.
  const written = `${file}.${process.pid}`;
  writeFileSync(written, text);
  renameSync(written, file);
}

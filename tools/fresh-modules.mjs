// Gives each test file its own instance of client and server, although a process runs many files: the built script is
// compiled once and executed again for each file.
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname } from 'node:path';
import { Script } from 'node:vm';

const compiled = new Map();
const loaded = new Map();
const sharedValues = new Map();

/** Returns the exports of a CommonJS script. Executes it at the first call. */
export function load(file) {
  const found = loaded.get(file);
  if (found) return found.exports;
  const module = { exports: {} };
  loaded.set(file, module);
  compile(file)(module.exports, createRequire(file), module, file, dirname(file));
  return module.exports;
}

function compile(file) {
  let script = compiled.get(file);
  if (!script) {
    // On one line, so that line numbers in errors stay correct.
    const start = '(function (exports, require, module, __filename, __dirname) { ';
    script = new Script(`${start}${readFileSync(file, 'utf8')}\n})`, { filename: file });
    compiled.set(file, script);
  }
  return script.runInThisContext();
}

/** Makes the next `load` execute each script again. */
export function clearModules() {
  loaded.clear();
}

/**
 * Returns a read-only value that all test files of the process share, such as file contents. `make` creates it once.
 */
export function shared(name, make) {
  if (!sharedValues.has(name)) sharedValues.set(name, make());
  return sharedValues.get(name);
}

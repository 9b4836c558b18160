// Lets each test file have a client and a server of its own, though many files run in one process: their script is read
// and compiled once, and run anew for every file. So nothing that a test leaves behind in them can reach another.
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname } from 'node:path';
import { Script } from 'node:vm';

const compiled = new Map();
const loaded = new Map();
const sharedValues = new Map();

/** What a CommonJS script exports. It runs when it is first asked for. */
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
    // On one line, so that errors tell the right ones.
    const start = '(function (exports, require, module, __filename, __dirname) { ';
    script = new Script(`${start}${readFileSync(file, 'utf8')}\n})`, { filename: file });
    compiled.set(file, script);
  }
  return script.runInThisContext();
}

/** Lets every script run anew for whoever asks for it next. */
export function clearModules() {
  loaded.clear();
}

/** Something that is the same for all test files and that none changes, such as what was read from the disk. */
export function shared(name, make) {
  if (!sharedValues.has(name)) sharedValues.set(name, make());
  return sharedValues.get(name);
}

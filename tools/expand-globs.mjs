/*
 * Turns glob calls in a module's source text into ordinary imports, by searching the disk at that
 * moment. For each call, `filesOf` lists the files that match its patterns, and `expression`
 * translates one pattern into a regular expression. Eager imports of all calls are collected and
 * put in front of the code.
 */
import { dirname, join, relative } from 'node:path';
import { filesBelow } from './files-below.mjs';

/**
 * The arguments end at the first `)`, so they can't contain one themselves.
 */
const call = /import\.meta\.glob\(([^)]*)\)/g;

export function hasGlobs(code) {
  return code.includes('import.meta.glob(');
}

/**
 * Replaces `import.meta.glob`, which Node lacks, by an object of modules or of functions that load them. Line numbers
 * stay the same.
 */
export function expandGlobs(code, file) {
  const imports = [];
  const expanded = code.replaceAll(call, (written, options) => {
    // Evaluates the arguments on their own, so they must be literals: the module's variables
    // aren't in scope here.
    const [patterns, { eager = false, import: name } = {}] = new Function(`return [${options}]`)();
    const entries = filesOf([patterns].flat(), file).map(path => {
      const source = JSON.stringify(path);
      if (!eager) {
        const only = name ? `.then(module => module[${JSON.stringify(name)}])` : '';
        return `${source}: () => import(${source})${only}`;
      }
      const local = `glob${imports.length}`;
      imports.push(
        name ? `import { ${name} as ${local} } from ${source};` : `import * as ${local} from ${source};`,
      );
      return `${source}: ${local}`;
    });
    // Keeps the line breaks of the call: one written over three lines leaves two after the object.
    return `({ ${entries.join(', ')} })${written.replaceAll(/[^\n]/g, '')}`;
  });
  return [...imports, expanded].join(' ');
}

/** Returns the matching paths relative to the file's folder, without the file itself. */
function filesOf(patterns, file) {
  const folder = dirname(file);
  const wanted = patterns.filter(pattern => !pattern.startsWith('!'));
  const unwanted = patterns
    .filter(pattern => pattern.startsWith('!'))
    .map(pattern => expression(pattern.slice(1)));
  const found = wanted.flatMap(pattern => {
    // The folder before the first wildcard: `./expand-*.mjs` gives `./`. Without a wildcard,
    // `search` returns -1, which cuts off just the last character, and the folder still remains.
    const start = pattern.slice(0, pattern.search(/[*{[]/)).replace(/[^/]*$/, '');
    const isWanted = expression(pattern);
    return filesBelow(join(folder, start))
      .map(name => start + name)
      .filter(path => isWanted.test(path));
  });
  return [...new Set(found)]
    .filter(path => path !== `./${relative(folder, file)}` && !unwanted.some(pattern => pattern.test(path)))
    .sort();
}

function expression(pattern) {
  const parts = { '**/': '(?:.*/)?', '*': '[^/]*', '{': '(?:', '}': ')', ',': '|', '.': '\\.' };
  return new RegExp(`^${pattern.replaceAll(/\*\*\/|[*{},.]/g, part => parts[part])}$`);
}

// What a browser loads of the built client before it can show anything: `node tools/first-download.mjs [folder]`.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { gzipSync } from 'node:zlib';

/** Kilobytes, compressed. */
export const mostKilobytes = 300;

/** The bundle that the first loading screen waits for; see `src/main/app-step.ts`. */
const firstBundle = 'module-main-engine';

const scripts = /<script[^>]* src="([^"]+)"/g;
const imports = /\b(?:from|import)\s*"(\.[^"]+)"/g;

/** Kilobytes, compressed, of the page, its scripts and all that they import, without pictures. */
export function firstDownload(folder) {
  const page = join(folder, 'index.html');
  const assets = join(folder, 'assets');
  const bundle = readdirSync(assets).find(name => name.startsWith(firstBundle));
  const found = new Set([page, join(assets, bundle)]);
  // What is found meanwhile is looked through, too.
  for (const file of found) {
    const links = file === page ? scripts : imports;
    for (const [, link] of readFileSync(file, 'utf8').matchAll(links))
      found.add(resolve(dirname(file), link));
  }
  const bytes = [...found].reduce((sum, file) => sum + gzipSync(readFileSync(file)).length, 0);
  return bytes / 1000;
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const kilobytes = firstDownload(process.argv[2] ?? 'dist');
  console.log(`first download: ${kilobytes.toFixed(0)} KB compressed, at most ${mostKilobytes}`);
  process.exit(kilobytes > mostKilobytes ? 1 : 0);
}

// Prints the size of what a browser loads before the built client shows anything: `node tools/first-download.mjs
// [folder]`.
import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { gzipSync } from 'node:zlib';

/** Maximum compressed size in kilobytes. */
export const maxKilobytes = 150;

const scripts = /<script[^>]* src="([^"]+)"/g;
const imports = /\b(?:from|import)\s*["'`](\.[^"'`]+)["'`]/g;
const importMap = /<script type="importmap">(.*?)<\/script>/;

/** Returns the compressed kilobytes of the page, its scripts and all their static imports, without pictures. */
export function firstDownload(folder) {
  const page = join(folder, 'index.html');
  const named = JSON.parse(importMap.exec(readFileSync(page, 'utf8'))[1]).imports;
  const files = new Map(
    Object.entries(named).map(([name, file]) => [join(folder, name), join(folder, file)]),
  );
  const found = new Set([page]);
  // The loop also visits files that it adds.
  for (const file of found) {
    const links = file === page ? scripts : imports;
    for (const [, link] of readFileSync(file, 'utf8').matchAll(links)) {
      const linked = join(dirname(file), link);
      found.add(files.get(linked) ?? linked);
    }
  }
  const bytes = [...found].reduce((sum, file) => sum + gzipSync(readFileSync(file)).length, 0);
  return bytes / 1000;
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const kilobytes = firstDownload(process.argv[2] ?? 'dist');
  console.log(`first download: ${kilobytes.toFixed(0)} KB compressed, at most ${maxKilobytes}`);
  process.exit(kilobytes > maxKilobytes ? 1 : 0);
}

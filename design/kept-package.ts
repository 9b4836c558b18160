/*
 * Keeps each compiled package as JSON together with the files that it depends on, so that an edit
 * to one of them leads to a new compilation.
 */
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { PackageData } from '#platform/ui/design-data';
import { filesBelow } from '../tools/files-below.mjs';
import { cacheUntilEdited } from '../tools/text-cache.mjs';
import type { TypeScriptRunner } from '../tools/typescript-runner.mjs';
import type { Designs } from './designs';

const compiler = fileURLToPath(new URL('./designs.ts', import.meta.url));
const drawingReader = fileURLToPath(new URL('./drawings/read-drawings.ts', import.meta.url));
const art = fileURLToPath(new URL('../art/', import.meta.url));

/** Returns a compiled package, from the cache on disk if none of its files has changed. */
export async function keptPackage(
  name: string,
  designs: Designs,
  runner: TypeScriptRunner,
): Promise<PackageData> {
  const text = await cacheUntilEdited(`designs/${name}`, async () => {
    const data = await designs.compilePackage(name);
    const files = runner.filesBehind([compiler, ...(await designs.filesOf(name))]);
    // Art counts only for packages that reach the drawing reader, so editing it leaves the others
    // cached.
    if (files.includes(drawingReader)) {
      files.push(...filesBelow(art).map(file => join(art, file)));
    }
    return { text: JSON.stringify(data), files };
  });
  // A fresh result is parsed from JSON too, so callers get the same plain data either way.
  return JSON.parse(text);
}

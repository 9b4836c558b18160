import { readdirSync } from 'node:fs';
import { basename, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { commonStyles } from '#platform/look/styles/common-styles';
import type { Style } from '#platform/look/styles/style';
import type { PackageData } from '#platform/ui/design-data';

type Exports = Readonly<Record<string, unknown>>;

interface FoundStyle {
  file: string;
  style: Style;
}

const folder = fileURLToPath(new URL('../src/platform/look/styles/', import.meta.url));

/**
 * All styles of the skin by name. Importing their files also registers them.
 *
 * @param run - imports a file and returns its exports
 */
export async function readStyles(
  run: (file: string) => Promise<unknown>,
): Promise<ReadonlyMap<string, FoundStyle>> {
  const files = readdirSync(folder).map(name => join(folder, name));
  const exports = await Promise.all(files.map(run));
  return findStyles(Object.fromEntries(files.map((file, index) => [file, exports[index] as Exports])));
}

/** Throws if two files define the same style. */
export function findStyles(files: Readonly<Record<string, Exports>>): Map<string, FoundStyle> {
  const found = new Map<string, FoundStyle>();
  for (const [file, exports] of Object.entries(files)) {
    for (const [name, style] of Object.values(exports)
      .filter(isStyles)
      .flatMap(Object.entries<Style>)) {
      const other = found.get(name);
      if (other) throw new Error(`${basename(other.file)} and ${basename(file)} both have a style ${name}`);
      found.set(name, { file, style });
    }
  }
  return found;
}

function isStyles(exported: unknown): exported is Record<string, Style> {
  if (exported === commonStyles || typeof exported !== 'object' || !exported) return false;
  return Object.values(exported).every(value => typeof value?.draw === 'function');
}

/** Files with the styles that a package uses, without the common styles, which are always loaded. */
export function featureStyleFiles(
  designs: PackageData,
  styles: ReadonlyMap<string, Pick<FoundStyle, 'file'>>,
): string[] {
  const named = [...JSON.stringify(designs).matchAll(/"skin":"(\w+)"/g)].map(([, name]) => name);
  const files = named
    .filter(name => !(name in commonStyles))
    .map(name => {
      const found = styles.get(name);
      if (!found) throw new Error(`There is no style ${name} in src/platform/look/styles/`);
      return found.file;
    });
  return [...new Set(files)].sort();
}

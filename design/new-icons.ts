import { existsSync, readFileSync } from 'node:fs';
import type { ComponentData } from '#platform/ui/design-data';
import { generateIcons } from './icons/generate-icons.mjs';

const generated = new URL('../src/platform/look/generated/icons.ts', import.meta.url);

/** Fetches the outlines of icons that designs name for the first time. */
export function fetchNewIcons(designs: readonly ComponentData[]): void {
  const known = existsSync(generated) ? readFileSync(generated, 'utf8') : '';
  const named = designs.flatMap(iconNames);
  if (named.some(name => !known.includes(`\n  '${name}': `))) generateIcons();
}

/** The pictures that go by an icon's own name, such as `hourglass` or `cog silk`. */
function iconNames({ children }: ComponentData): string[] {
  return children.flatMap(child => {
    if (child.kind === 'component') return child.component ? iconNames(child.component) : [];
    const icon = child.kind === 'picture' && /^([a-z][a-z0-9-]*)( [a-z]+)?$/.exec(child.icon);
    return icon ? [icon[1]] : [];
  });
}

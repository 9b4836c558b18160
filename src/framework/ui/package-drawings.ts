import type { ComponentData, PackageData } from '#platform/ui/design-data';
import { KeptDrawings } from './kept-drawings';

/** The drawings that a package's components show: they are there at once on every opening. */
export class PackageDrawings extends KeptDrawings {
  constructor(designs: PackageData) {
    super(Object.values(designs).flatMap(picturesIn));
  }
}

function picturesIn({ children }: ComponentData): string[] {
  return children.flatMap(child => {
    if (child.kind === 'picture') return child.icon;
    if (child.kind === 'loader') return child.url;
    return child.kind === 'component' && child.component ? picturesIn(child.component) : [];
  });
}

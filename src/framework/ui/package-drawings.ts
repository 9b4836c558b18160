import type { Texture } from 'pixi.js';
import { drawingTextures } from '#platform/look/pictures';
import type { ComponentData, PackageData } from '#platform/ui/design-data';
import { KeptDrawings } from './kept-drawings';

/** The drawings that a package's components show: they are there at once on every opening. */
export class PackageDrawings extends KeptDrawings {
  constructor(designs: PackageData) {
    super(Object.values(designs).flatMap(texturesIn));
  }
}

/** Those that its pictures will ask for. What is hidden at first may never be seen. */
function texturesIn({ children }: ComponentData): Texture[] {
  return children.flatMap(child => {
    if (child.hidden) return [];
    const [, , width, height] = child.box;
    if (child.kind === 'picture') return drawingTextures(child.icon, { width, height });
    if (child.kind === 'loader') return drawingTextures(child.url, { width, height });
    return child.kind === 'component' && child.component ? texturesIn(child.component) : [];
  });
}

import type { Texture } from 'pixi.js';
import { drawingTextures } from '#platform/look/pictures';
import type { ComponentData, PackageData } from '#platform/ui/design-data';
import { CachedDrawings } from './cached-drawings';

/** Keeps the drawings of a package's components in the cache, so that they show immediately whenever a screen opens. */
export class PackageDrawings extends CachedDrawings {
  constructor(designs: PackageData) {
    super(Object.values(designs).flatMap(texturesIn));
  }
}

/** Textures of the component's visible pictures. Hidden children may never be shown. */
function texturesIn({ children }: ComponentData): Texture[] {
  return children.flatMap(child => {
    if (child.hidden) return [];
    const [, , width, height] = child.box;
    if (child.kind === 'picture') return drawingTextures(child.icon, { width, height });
    if (child.kind === 'loader') return drawingTextures(child.url, { width, height });
    return child.kind === 'component' && child.component ? texturesIn(child.component) : [];
  });
}

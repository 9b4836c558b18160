import { Texture } from 'pixi.js';
import { drawing, hasDrawing } from '#platform/look/drawings/drawing';
import { release } from '#platform/look/drawings/shared-sheets';
import type { ComponentData, PackageData } from '#platform/ui/design-data';
import { Task } from '../task';

/** A drawing that fails never gets ready; nobody waits longer for it, in milliseconds. */
const longestWait = 5000;

/** Keeps the drawings that a package's components show, so that they are there at once on every opening. */
export class PackageDrawings {
  /** Settles when all of them can be shown. */
  readonly ready: Promise<void>;

  private readonly textures: readonly Texture[];

  constructor(designs: PackageData) {
    const names = new Set(Object.values(designs).flatMap(picturesIn));
    this.textures = [...names].filter(hasDrawing).map(name => drawing(name));
    this.ready = Task.instance.waitUntil(() => this.areReady, undefined, 0, longestWait);
  }

  get areReady(): boolean {
    // A texture has no picture of its own before it is drawn.
    return this.textures.every(({ source }) => source !== Texture.EMPTY.source);
  }

  release(): void {
    for (const texture of this.textures) release(texture);
  }
}

function picturesIn({ children }: ComponentData): string[] {
  return children.flatMap(child => {
    if (child.kind === 'picture') return child.icon;
    if (child.kind === 'loader') return child.url;
    return child.kind === 'component' && child.component ? picturesIn(child.component) : [];
  });
}

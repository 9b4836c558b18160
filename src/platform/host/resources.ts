import type { Texture } from 'pixi.js';
import type { Sound } from './audio/sound';

/** Types of resources, by kind. */
export interface ResourceKinds {
  picture: Texture;
  /** Parsed JSON. */
  json: unknown;
  sound: Sound;
}

/** Returns the resource at a path, or `undefined` if this source doesn't have it. */
export type ResourceSource<Kind extends keyof ResourceKinds> = (
  path: string,
) => ResourceKinds[Kind] | undefined | Promise<ResourceKinds[Kind] | undefined>;

/**
 * Loads pictures, data and sounds by path and caches them.
 *
 * ```ts
 * resources.addSource('json', path => requestJson(`/${path}.json`));
 * const index = await resources.load('json', 'uiConfig/uipkginfo');
 * ```
 */
export class Resources {
  private readonly sources = new Map<string, ((path: string) => unknown)[]>();
  private readonly loaded = new Map<string, unknown>();
  private readonly loading = new Map<string, Promise<unknown>>();

  /** Adds a source. Sources are tried in the order added, until one has the path. */
  addSource<Kind extends keyof ResourceKinds>(kind: Kind, source: ResourceSource<Kind>): void {
    this.sources.set(kind, [...(this.sources.get(kind) ?? []), source]);
  }

  /** Returns a cached resource, or `undefined` if it isn't loaded. */
  get<Kind extends keyof ResourceKinds>(kind: Kind, path: string): ResourceKinds[Kind] | undefined {
    return this.loaded.get(`${kind}:${path}`) as ResourceKinds[Kind] | undefined;
  }

  /** Returns null if no source has the path or loading fails. The next call tries again. */
  async load<Kind extends keyof ResourceKinds>(
    kind: Kind,
    path: string,
  ): Promise<ResourceKinds[Kind] | null> {
    const key = `${kind}:${path}`;
    if (!this.loaded.has(key)) {
      const loading = this.loading.get(key) ?? this.askSources(kind, path);
      this.loading.set(key, loading);
      const resource = await loading;
      this.loading.delete(key);
      if (resource === undefined) return null;
      this.loaded.set(key, resource);
    }
    return this.loaded.get(key) as ResourceKinds[Kind];
  }

  /** Removes a resource from the cache. Pictures on the screen stay visible. */
  release(kind: keyof ResourceKinds, path: string): void {
    this.loaded.delete(`${kind}:${path}`);
  }

  private async askSources(kind: keyof ResourceKinds, path: string): Promise<unknown> {
    for (const source of this.sources.get(kind) ?? []) {
      try {
        const resource = await source(path);
        if (resource !== undefined) return resource;
      } catch (error) {
        console.warn(`${kind} ${path} does not load`, error);
      }
    }
    return undefined;
  }
}

export const resources = new Resources();

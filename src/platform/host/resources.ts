import type { Texture } from 'pixi.js';
import type { Sound } from './audio/sound';

/** What a path can lead to. */
export interface ResourceKinds {
  picture: Texture;
  /** Parsed JSON. */
  json: unknown;
  sound: Sound;
}

/** Gives what lies at a path, at once or later; nothing when it is not this source's. */
export type ResourceSource<Kind extends keyof ResourceKinds> = (
  path: string,
) => ResourceKinds[Kind] | undefined | Promise<ResourceKinds[Kind] | undefined>;

/**
 * Loads pictures, data and sounds by their path and keeps them.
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

  /** Sources are asked in the order in which they were added, until one has the path. */
  addSource<Kind extends keyof ResourceKinds>(kind: Kind, source: ResourceSource<Kind>): void {
    this.sources.set(kind, [...(this.sources.get(kind) ?? []), source]);
  }

  /** What was loaded before; nothing otherwise. */
  get<Kind extends keyof ResourceKinds>(kind: Kind, path: string): ResourceKinds[Kind] | undefined {
    return this.loaded.get(`${kind}:${path}`) as ResourceKinds[Kind] | undefined;
  }

  /** Gives null when no source has the path or loading fails: asking again tries again. */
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

  /** Forgets what was loaded. Whoever still shows a picture goes on showing it. */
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

import { type ResourceKinds, resources } from '#platform/host/resources';
import { system } from '#platform/host/system';

/**
 * Finds and loads resources by the short names that tables and screens use.
 *
 * ```ts
 * loader.icon = ResourceMgr.handlePath(row.icon);
 * ```
 */
export class ResourceMgr {
  static readonly __cname = 'ResourceMgr';

  /** Folder of each picture, by file name with extension. */
  static tmUIIconPath: Record<string, string> = {};

  /** Returns the path for loading a picture: folder and name without extension. */
  static handlePath(name: string): string {
    return ResourceMgr.handlePathImg(!name || name.includes('.') ? name : `${name}.png`);
  }

  /** Returns the path for a name that already has its extension. */
  static handlePathImg(name: string): string {
    if (!name) return '';
    const folder = ResourceMgr.isHasFile(name) ? `${ResourceMgr.tmUIIconPath[name]}/` : '';
    return folder + name.replace(/\.[^./]*$/, '');
  }

  static isHasFile(name: string): boolean {
    return Object.hasOwn(ResourceMgr.tmUIIconPath, name);
  }

  /** Returns the path of the fully transparent picture. */
  static getImgLucencyPath(): string {
    const { img_lucency_url } = globalThis as { img_lucency_url?: string };
    return (system.platform === 'wechat' && img_lucency_url) || ResourceMgr.handlePath('img_lucency.png');
  }

  /**
   * Loads a resource. Returns null, and passes `undefined` to the callback, if that fails. A picture without a file is
   * drawn from its name.
   */
  static async load<Kind extends keyof ResourceKinds = 'picture'>(
    name: string,
    callback?: ((resource: ResourceKinds[Kind] | undefined) => void) | null,
    caller?: unknown,
    type = 'picture' as Kind,
  ): Promise<ResourceKinds[Kind] | null> {
    const path = ResourceMgr.handlePath(name);
    const resource = (await resources.load(type, path)) ?? (await makePicture(type, path));
    callback?.call(caller, resource ?? undefined);
    return resource;
  }

  /** Does nothing: loaded resources stay cached for the next screen. */
  static unload(): void {}

  /** Loads {@link tmUIIconPath}. Called once at the start. */
  static async initUIIconConfig(): Promise<void> {
    Object.assign(ResourceMgr.tmUIIconPath, await ResourceMgr.loadJson('uiConfig/icons.json'));
    ResourceMgr.release('uiConfig/icons.json');
  }

  /** Returns the parsed data, or null if it doesn't load. */
  static loadJson<T>(path: string): Promise<T | null> {
    return resources.load('json', path) as Promise<T | null>;
  }

  /** Removes a JSON file from the cache. */
  static release(path: string): void {
    resources.release('json', path);
  }
}

const pictureSize = { width: 128, height: 128 };

async function makePicture<Kind extends keyof ResourceKinds>(
  type: Kind,
  path: string,
): Promise<ResourceKinds[Kind] | null> {
  if (type !== 'picture') return null;
  // Imported late, because this bundle is the first to load.
  const { pictureByName } = await import('#platform/look/pictures');
  return pictureByName(path, pictureSize) as ResourceKinds[Kind];
}

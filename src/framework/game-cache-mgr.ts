import { guarded } from '#platform/guarded';
import { type CacheChange, type CacheKey, GameCache } from './game-cache';
import { GameCacheEvents } from './game-cache-events';
import type { MessageName, Messages } from './proto/messages';
import { ProtoMgr } from './proto/proto-mgr';

/**
 * Cache of the player's records on the server, which the server's pushes keep up to date. The generated getters of
 * `CacheMgrGen` read from it.
 *
 * A cached record keeps its identity when it changes. To compare it later, copy it with `Func.deepClone`.
 */
export class GameCacheMgr extends GameCacheEvents {
  /** Record types by the numbers that pushes use. `CmdItemVOEnum` stands for `CmdItemVO`. */
  theCacheSubEnum: Readonly<Record<number, string>> = {};

  private readonly caches = new Map<string, GameCache>();

  /** Clears the cache for the player who enters the game. */
  async init(): Promise<void> {
    this.clearAll();
  }

  /** Returns the record with the key. Without a key: the only record of its type. */
  get<Name extends MessageName>(name: Name, key?: CacheKey): Messages[Name] | undefined {
    return this.caches.get(name)?.get(key) as Messages[Name] | undefined;
  }

  /** Returns the record whose key fields have these values, for records with several key fields. */
  get2<Name extends MessageName>(name: Name, keys: Partial<Messages[Name]>): Messages[Name] | undefined {
    return this.caches.get(name)?.find(keys) as Messages[Name] | undefined;
  }

  /** Returns all records of a type, in the order received. */
  getValues<Name extends MessageName>(name: Name): Messages[Name][] {
    return (this.caches.get(name)?.values() ?? []) as unknown as Messages[Name][];
  }

  getCacheDictionary(): ReadonlyMap<string, GameCache> {
    return this.caches;
  }

  /**
   * Applies a push to the cache, in its order, and notifies the listeners.
   *
   * @param isEverything - whether the push contains all records of its types. Other records are removed then.
   */
  handleCmdCacheOperaterList(
    lists: readonly Messages['CmdCacheOperaterList'][],
    pushName: string,
    isEverything = false,
  ): void {
    const caches = new Map<MessageName, GameCache>();
    const current = new Set<object | undefined>();
    for (const { cacheEnum, tlCmdCacheOperater } of lists) {
      const name = this.theCacheSubEnum[cacheEnum]?.replace(/Enum$/, '') as MessageName | undefined;
      const cache = name && this.cacheOf(name);
      if (!cache) {
        this.error(`${pushName}: no records of the kind`, cacheEnum);
        continue;
      }
      caches.set(name, cache);
      for (const { enumCacheOperaterType, tlData } of tlCmdCacheOperater) {
        for (const data of tlData) {
          current.add(this.apply(name, pushName, () => cache.apply(enumCacheOperaterType, data)));
        }
      }
    }
    // An unreadable record may be any of the cached ones, so none may be removed.
    if (!isEverything || current.has(undefined)) return;
    for (const [name, cache] of caches) {
      const gone = cache.values().filter(record => !current.has(record));
      for (const record of gone) this.apply(name, pushName, () => cache.remove(record));
    }
  }

  /** Removes a record locally. Listeners aren't notified. */
  clearOneWithKey(name: MessageName, key: CacheKey): void {
    const record = this.get(name, key);
    if (record) this.cacheOf(name)?.remove(record);
  }

  /** Removes all records, but no listeners. */
  clearAll(): void {
    this.caches.clear();
  }

  /** Returns the cache of a record type, which is created on first use. `undefined` if that type isn't cached. */
  protected cacheOf(name: string): GameCache | undefined {
    if (!this.caches.has(name) && ProtoMgr.get().protoCoder.lookupClass(`${name}_Key`)) {
      this.caches.set(name, new GameCache(name));
    }
    return this.caches.get(name);
  }

  /** Returns the changed record. If the push can't be read, logs that and returns `undefined`. */
  private apply(
    name: MessageName,
    pushName: string,
    action: () => CacheChange | undefined,
  ): object | undefined {
    try {
      const change = action();
      guarded(() => this.notify(name, change));
      return change?.record;
    } catch (error) {
      this.error(`${pushName}: a ${name} can't be read:`, (error as Error).message);
      return undefined;
    }
  }
}

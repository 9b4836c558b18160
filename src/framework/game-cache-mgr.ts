import { guarded } from '#platform/guarded';
import { type CacheChange, type CacheKey, GameCache } from './game-cache';
import { GameCacheEvents } from './game-cache-events';
import type { MessageName, Messages } from './proto/messages';
import { ProtoMgr } from './proto/proto-mgr';

/**
 * The server's records of the player, which its pushes keep up to date. The generated getters of `CacheMgrGen` read
 * from here.
 *
 * A record stays the same object for as long as it is cached. To compare it later, copy it with `Func.deepClone`.
 */
export class GameCacheMgr extends GameCacheEvents {
  /** The kinds of records by the numbers that pushes name them by; `CmdItemVOEnum` stands for `CmdItemVO`. */
  theCacheSubEnum: Readonly<Record<number, string>> = {};

  private readonly caches = new Map<string, GameCache>();

  /** Begins anew for the player who enters the game. */
  async init(): Promise<void> {
    this.clearAll();
  }

  /** The record with that key; without a key, the only record of its kind. */
  get<Name extends MessageName>(name: Name, key?: CacheKey): Messages[Name] | undefined {
    return this.caches.get(name)?.get(key) as Messages[Name] | undefined;
  }

  /** The record whose key fields equal these, for records that have more than one. */
  get2<Name extends MessageName>(name: Name, keys: Partial<Messages[Name]>): Messages[Name] | undefined {
    return this.caches.get(name)?.find(keys) as Messages[Name] | undefined;
  }

  /** Every record of that kind, in the order in which they came. */
  getValues<Name extends MessageName>(name: Name): Messages[Name][] {
    return (this.caches.get(name)?.values() ?? []) as unknown as Messages[Name][];
  }

  getCacheDictionary(): ReadonlyMap<string, GameCache> {
    return this.caches;
  }

  /**
   * Carries out what a push asks for, in its order, and tells the listeners.
   *
   * @param isEverything - whether it holds all records of its kind, so that the others are gone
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
    // One that could not be read may stand for any record.
    if (!isEverything || current.has(undefined)) return;
    for (const [name, cache] of caches) {
      const gone = cache.values().filter(record => !current.has(record));
      for (const record of gone) this.apply(name, pushName, () => cache.remove(record));
    }
  }

  /** Drops a record that this side is done with. No listener hears of it. */
  clearOneWithKey(name: MessageName, key: CacheKey): void {
    const record = this.get(name, key);
    if (record) this.cacheOf(name)?.remove(record);
  }

  /** Forgets all records. The listeners stay. */
  clearAll(): void {
    this.caches.clear();
  }

  /** The records of a kind, from when one is first looked for; nothing when the client caches no such kind. */
  protected cacheOf(name: string): GameCache | undefined {
    if (!this.caches.has(name) && ProtoMgr.get().protoCoder.lookupClass(`${name}_Key`)) {
      this.caches.set(name, new GameCache(name));
    }
    return this.caches.get(name);
  }

  /** Returns the changed record; `undefined` when the push can't be read, which the log says. */
  private apply(
    name: MessageName,
    pushName: string,
    action: () => CacheChange | undefined,
  ): object | undefined {
    try {
      const change = action();
      guarded(() => this.tell(name, change));
      return change?.record;
    } catch (error) {
      this.error(`${pushName}: a ${name} can't be read:`, (error as Error).message);
      return undefined;
    }
  }
}

interface PoolOptions<Item> {
  /** Told apart from all other pools by this, for example the `ui://` address of what it holds. */
  name: string;
  /** Makes a new object when none is idle. */
  create: () => Item;
  /** Ends an idle object that is not kept. */
  destroy?: (item: Item) => void;
}

/**
 * Objects that are used again in place of being made anew. The framework trims the idle ones of every pool
 * every few seconds.
 *
 * ```ts
 * const bullets = new Pool({ name: 'Bullet', create: () => new Bullet(), destroy: bullet => bullet.destroy() });
 * const bullet = bullets.get();
 * bullets.put(bullet);
 * ```
 */
export class Pool<Item = unknown> {
  /** Every pool of the client by its name. */
  static readonly tmPool = new Map<string, Pool>();

  private readonly idle = new Set<Item>();

  constructor(private readonly options: PoolOptions<Item>) {
    Pool.tmPool.set(options.name, this as Pool);
  }

  /** Empties every pool. */
  static clearAllPool(): void {
    for (const pool of Pool.tmPool.values()) pool.clear();
  }

  /** How many objects wait to be used again. */
  get size(): number {
    return this.idle.size;
  }

  get(): Item {
    for (const item of this.idle) {
      this.idle.delete(item);
      return item;
    }
    return this.options.create();
  }

  /** Takes an object back. Giving it back twice does no harm. */
  put(item: Item): void {
    this.idle.add(item);
  }

  /** Ends the idle objects, except for as many as `keep` says. */
  clear(keep = 0): void {
    for (const item of this.idle) {
      if (this.idle.size <= keep) return;
      this.idle.delete(item);
      this.options.destroy?.(item);
    }
  }

  /** Empties the pool and forgets it. */
  destroy(): void {
    this.clear();
    Pool.tmPool.delete(this.options.name);
  }
}

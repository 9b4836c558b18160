interface PoolOptions<Item> {
  /** Unique name of the pool, such as the `ui://` address of its components. */
  name: string;
  /** Creates an object when none is idle. */
  create: () => Item;
  /** Called for idle objects that are trimmed. */
  destroy?: (item: Item) => void;
}

/**
 * Object pool. The framework trims the idle objects of every pool every few seconds.
 *
 * ```ts
 * const bullets = new Pool({ name: 'Bullet', create: () => new Bullet(), destroy: bullet => bullet.destroy() });
 * const bullet = bullets.get();
 * bullets.put(bullet);
 * ```
 */
export class Pool<Item = unknown> {
  /** All pools by name. */
  static readonly tmPool = new Map<string, Pool>();

  private readonly idle = new Set<Item>();

  constructor(private readonly options: PoolOptions<Item>) {
    Pool.tmPool.set(options.name, this as Pool);
  }

  /** Destroys the idle objects of all pools. */
  static clearAllPool(): void {
    for (const pool of Pool.tmPool.values()) pool.clear();
  }

  /** Number of idle objects. */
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

  /** Returns an object to the pool. Returning it twice is harmless. */
  put(item: Item): void {
    this.idle.add(item);
  }

  /** Destroys idle objects until only `keep` are left. */
  clear(keep = 0): void {
    for (const item of this.idle) {
      if (this.idle.size <= keep) return;
      this.idle.delete(item);
      this.options.destroy?.(item);
    }
  }

  /** Destroys the idle objects and removes the pool. */
  destroy(): void {
    this.clear();
    Pool.tmPool.delete(this.options.name);
  }
}

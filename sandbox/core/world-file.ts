import { existsSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { World, type WorldOptions } from './world';

/** Milliseconds between a change and its writing. Whatever changes meanwhile is written along with it. */
const pause = 500;

/** A world that is kept in a file between runs. */
export class WorldFile {
  readonly world: World;
  private timer: NodeJS.Timeout | undefined;

  constructor(
    private readonly path: string,
    private readonly options: WorldOptions,
  ) {
    this.world = this.open();
  }

  /** Writes what has changed. To be called at the end of a run. */
  write(): void {
    if (!this.timer) return;
    clearTimeout(this.timer);
    this.timer = undefined;
    // In one step, so that a run that ends now leaves a whole file.
    writeFileSync(`${this.path}.new`, JSON.stringify(this.world, replace, 1));
    renameSync(`${this.path}.new`, this.path);
  }

  /** A file that cannot be read is set aside, and everybody begins anew. */
  private open(): World {
    const onChange = () => {
      this.timer ??= setTimeout(() => this.write(), pause).unref();
    };
    const options = { ...this.options, onChange };
    if (!existsSync(this.path)) return new World(options);
    try {
      return new World({ ...options, saved: JSON.parse(readFileSync(this.path, 'utf8'), revive) });
    } catch (error) {
      const aside = `${this.path}.broken-${Date.now()}`;
      renameSync(this.path, aside);
      const world = new World(options);
      world.log(`${this.path} cannot be read. It is now ${aside}, and everybody begins anew.`, error);
      return world;
    }
  }
}

/** What JSON has no form for, under these names. */
interface Wrapped {
  $bytes?: string;
  $int64?: string;
}

function replace(_key: string, value: unknown): unknown {
  if (value instanceof Uint8Array) return { $bytes: Buffer.from(value).toString('base64') };
  return typeof value === 'bigint' ? { $int64: String(value) } : value;
}

function revive(_key: string, value: Wrapped | null): unknown {
  if (value?.$bytes !== undefined) return new Uint8Array(Buffer.from(value.$bytes, 'base64'));
  return value?.$int64 === undefined ? value : BigInt(value.$int64);
}

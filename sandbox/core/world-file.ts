import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { writeFile } from 'node:fs/promises';
import { dirname } from 'node:path';
import type { Player } from './player';
import { readSaved, savedText } from './saved-text';
import { type SavedWorld, World, type WorldOptions } from './world';

/** Milliseconds between a change and the write. Later changes are written along with it. */
const writeDelay = 500;

/**
 * Saves a world in a file. Players never wait for the disk: changed players are encoded right after their request, and
 * the file is written in the background.
 */
export class WorldFile {
  readonly world: World;
  private readonly texts = new Map<Player, Buffer>();
  /** Set while a write is scheduled or running. */
  private timer: NodeJS.Timeout | undefined;
  private writing = new AbortController();
  private hasChanged = false;
  private isFailing = false;
  private isClosed = false;

  constructor(
    private readonly path: string,
    private readonly options: WorldOptions,
  ) {
    this.world = this.open();
    for (const player of this.world.players) this.textOf(player);
  }

  /** Writes all changes synchronously. Must be called before the process ends. */
  write(): void {
    if (!this.timer) return;
    clearTimeout(this.timer);
    this.timer = undefined;
    this.writing.abort();
    try {
      this.makeFolder();
      writeFileSync(`${this.path}.last`, Buffer.concat(this.parts()));
      renameSync(`${this.path}.last`, this.path);
    } catch (error) {
      this.world.log(`${this.path} can't be written, and what has changed is lost.`, error);
    }
  }

  /** Writes all changes and stops saving, so that another `WorldFile` can use the file. */
  close(): void {
    this.write();
    this.isClosed = true;
  }

  private readonly onChange = (player?: Player): void => {
    if (this.isClosed) return;
    if (player) {
      this.texts.delete(player);
      setImmediate(() => this.textOf(player));
    }
    this.hasChanged = true;
    this.timer ??= setTimeout(() => this.writeSafely(), writeDelay).unref();
  };

  /** Writes a new file first and then renames it, so that the process can end at any time without damage. */
  private async writeSafely(): Promise<void> {
    const { signal } = (this.writing = new AbortController());
    this.hasChanged = false;
    try {
      this.makeFolder();
      await writeFile(`${this.path}.new`, this.parts(), { signal });
      if (signal.aborted) return;
      renameSync(`${this.path}.new`, this.path);
      if (this.isFailing) this.world.log(`${this.path} is written again.`);
      this.isFailing = false;
    } catch (error) {
      if (signal.aborted) return;
      this.hasChanged = true;
      if (!this.isFailing) {
        this.world.log(
          `${this.path} can't be written. The game goes on, and is saved as soon as it can be.`,
          error,
        );
      }
      this.isFailing = true;
    }
    this.timer = this.hasChanged ? setTimeout(() => this.writeSafely(), writeDelay).unref() : undefined;
  }

  private makeFolder(): void {
    mkdirSync(dirname(this.path), { recursive: true });
  }

  private parts(): Buffer[] {
    const { players: _players, ...shared } = this.world.toJSON();
    const players = this.world.players.flatMap((player, at) => [
      Buffer.from(at ? ',\n' : '\n'),
      this.textOf(player),
    ]);
    return [Buffer.from(`${savedText(shared).slice(0, -1)},"players":[`), ...players, Buffer.from(']}\n')];
  }

  private textOf(player: Player): Buffer {
    const text = this.texts.get(player) ?? Buffer.from(savedText(player));
    this.texts.set(player, text);
    return text;
  }

  /** Exceptions of the constructor aren't caught: the file is valid, so it must not be moved away. */
  private open(): World {
    return new World({ ...this.options, onChange: this.onChange, saved: this.read() });
  }

  /** Renames a file that can't be read, and starts with an empty world. */
  private read(): SavedWorld | undefined {
    if (!existsSync(this.path)) return undefined;
    try {
      const saved = readSaved(readFileSync(this.path, 'utf8')) as SavedWorld;
      if (!Array.isArray(saved.players)) throw new Error('It has no players');
      return saved;
    } catch (error) {
      const aside = `${this.path}.broken-${Date.now()}`;
      renameSync(this.path, aside);
      const { log = console.warn } = this.options;
      log(`${this.path} cannot be read. It is now ${aside}, and everybody begins anew.`, error);
      return undefined;
    }
  }
}

/*
 * Starts a virtual display and then runs programs on it. `start` has to read the display's number
 * before other programs can use it, `run` remembers each child, and `stop` ends them all and
 * deletes the folder.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { findXvfb } from '../../tools/browser.mjs';

/** A browser process with its own virtual display and profile folder. */
export class BrowserProcess {
  readonly folder = mkdtempSync(join(tmpdir(), 'browser-'));

  private readonly children: ChildProcess[] = [];

  private constructor(private display = '') {}

  static async start(width: number, height: number): Promise<BrowserProcess> {
    const process = new BrowserProcess();
    const screen = ['-screen', '0', `${width}x${height}x24`];
    // Prints the number of the first free display.
    const { stdout } = process.run(findXvfb()!, '-displayfd', '1', '-nolisten', 'tcp', ...screen);
    // Output such as `99` and a line break becomes the display `:99`.
    const [display] = await once(stdout!, 'data');
    process.display = `:${String(display).trim()}`;
    return process;
  }

  run(program: string, ...args: string[]): ChildProcess {
    const env = { ...process.env, DISPLAY: this.display };
    const child = spawn(program, args, { env, stdio: ['ignore', 'pipe', 'ignore'] });
    // Keeps output flowing, so a child can't block on a full pipe that nobody reads.
    child.stdout!.resume();
    this.children.push(child);
    return child;
  }

  async stop(): Promise<void> {
    // Listens before the kill, so no exit is missed.
    const ends = this.children.map(child => child.exitCode === null && once(child, 'exit'));
    // The display was started first and is therefore killed last.
    for (const child of this.children.reverse()) child.kill();
    await Promise.all(ends);
    rmSync(this.folder, { recursive: true, maxRetries: 10 });
  }
}

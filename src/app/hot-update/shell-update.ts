import { Func } from '#framework/func';
import { Task } from '#framework/task';
import type { NativeShell } from '#platform/host/native-shell';
import type { IHotUpdateAble, UpdateProgress } from './hot-update-able';

/** Progress of a download, as the shell reports it in JSON. */
interface ShellProgress {
  percent?: number;
  text?: string;
  /** Set at the end: whether the files are complete and carry the publisher's signature. */
  result?: boolean;
}

const className = 'HotUpdate';
/** Milliseconds between requests for the progress. */
const pollingInterval = 200;

/**
 * Downloads files through the native shell. Only the shell can verify the publisher's signature, and it uses the new
 * files from the next start on. The client never runs code that it downloaded itself.
 */
export class ShellUpdate implements IHotUpdateAble {
  private onProgress: UpdateProgress = () => {};
  private isDestroyed = false;

  constructor(
    private readonly shell: NativeShell,
    private readonly address: string,
  ) {}

  async StartUpdate(version: string): Promise<boolean> {
    this.shell.callStatic(
      className,
      'start',
      '(Ljava/lang/String;Ljava/lang/String;)V',
      this.address,
      version,
    );
    while (!this.isDestroyed) {
      const { percent, text, result } = this.readProgress();
      this.onProgress(percent, text);
      if (result !== undefined) return result;
      await Task.whileHidden.delay(pollingInterval);
    }
    return false;
  }

  SetOnProgressFun(onProgress: UpdateProgress): void {
    this.onProgress = onProgress;
  }

  removeStorage(): boolean {
    return this.shell.callStatic(className, 'removeStorage', '()Z') === true;
  }

  destroy(): void {
    this.isDestroyed = true;
  }

  private readProgress(): ShellProgress {
    const answer = String(this.shell.callStatic(className, 'getProgress', '()Ljava/lang/String;'));
    return Func.getJsonDataByStr<ShellProgress>(answer) ?? { result: false };
  }
}

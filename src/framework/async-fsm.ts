import { ScriptObject } from './script-object';

/** One state of an {@link AsyncFSM}. */
export abstract class AsyncFSMState extends ScriptObject {
  /** Called when the state has become the current one. May call and await `switchTo`. */
  async enter(_params?: unknown): Promise<void> {}

  /** Ends what `enter` began. Also called while `enter` is still running. */
  async exit(): Promise<void> {}
}

/**
 * A finite-state machine whose states are entered and left asynchronously.
 *
 * ```ts
 * machine.addState(Peace);
 * machine.addState(War);
 * await machine.switchTo(War, { enemy });
 * ```
 */
export class AsyncFSM<State extends AsyncFSMState = AsyncFSMState> extends ScriptObject {
  private readonly states = new Map<new () => State, State>();
  private running: State | undefined;
  private leaving: Promise<void> | undefined;
  private lastRequest: object | undefined;

  addState(type: new () => State): void {
    this.states.set(type, new type());
  }

  getRunning(): State | undefined {
    return this.running;
  }

  /**
   * Waits until the current state has exited, then enters the new one. The current state can be entered again this way.
   * Of several calls meanwhile, only the last counts.
   */
  async switchTo<Type extends new () => State>(
    type: Type,
    ...[params]: Parameters<InstanceType<Type>['enter']>
  ): Promise<void> {
    const wish = { type };
    this.lastRequest = wish;
    this.leaving ??= this.leave();
    await this.leaving;
    if (this.lastRequest !== wish) return;
    this.running = this.states.get(type);
    await this.running?.enter(params);
  }

  private async leave(): Promise<void> {
    try {
      await this.running?.exit();
    } catch (error) {
      reportError(error);
    } finally {
      this.running = undefined;
      this.leaving = undefined;
    }
  }
}

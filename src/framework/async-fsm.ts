import { ScriptObject } from './script-object';

/** One state of an {@link AsyncFSM}. */
export abstract class AsyncFSMState extends ScriptObject {
  /** The state is current from now on. It may ask for another state and wait for that. */
  async enter(_params?: unknown): Promise<void> {}

  /** Ends what `enter` began, also while that is still under way. */
  async exit(): Promise<void> {}
}

/**
 * A machine with one current state.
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
  private lastWish: object | undefined;

  addState(type: new () => State): void {
    this.states.set(type, new type());
  }

  getRunning(): State | undefined {
    return this.running;
  }

  /**
   * Leaves the current state, waits until it has ended, and enters the other one; the current state itself begins
   * anew. When several are asked for meanwhile, only the last is entered.
   */
  async switchTo<Type extends new () => State>(
    type: Type,
    ...[params]: Parameters<InstanceType<Type>['enter']>
  ): Promise<void> {
    const wish = { type };
    this.lastWish = wish;
    this.leaving ??= this.leave();
    await this.leaving;
    if (this.lastWish !== wish) return;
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

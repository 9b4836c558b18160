import type { Callback } from '#framework/callback';
import { Disposables, type EventHub } from '#framework/disposables';
import type { EventArguments, NameOf } from '#framework/event-proxy';
import { ScriptObject } from '#framework/script-object';
import type { ToolSet } from '#framework/tool-set';

/**
 * Base class of models and controllers. Each class has one instance, which lives as long as the client and goes through
 * many game sessions: `enter` (before the client connects), `afterEnterGame` (the player's data are loaded) and `exit`.
 *
 * `exit` removes everything that was added with `listen`, `toolSet` and `onClose`. So add it in `enter` or
 * `afterEnterGame`, not in the constructor. Overrides must call `super`.
 */
export class GameBehavior extends ScriptObject {
  private static readonly instances = new Map<typeof GameBehavior, GameBehavior>();

  private readonly disposables = new Disposables();

  /**
   * The only instance, created on first access. Subclasses declare its type: `declare static readonly instance:
   * ModelMail`.
   */
  static get instance(): GameBehavior {
    let instance = GameBehavior.instances.get(this);
    if (!instance) {
      instance = new this();
      GameBehavior.instances.set(this, instance);
    }
    return instance;
  }

  async enter(): Promise<void> {}

  async afterEnterGame(): Promise<void> {}

  /** Ends the session. Can be called twice. */
  async exit(): Promise<void> {
    this.disposables.end();
  }

  override destroy(): void {
    this.disposables.end();
    super.destroy();
  }

  /** Timers that stop at the end of the session. */
  protected get toolSet(): ToolSet {
    return this.disposables.toolSet;
  }

  /**
   * Listens to an event until the session ends.
   *
   * ```ts
   * this.listen(FW.FWEvent, FWEventType.theNextDay, this.refresh);
   * ```
   */
  protected listen<Payloads, Name extends NameOf<Payloads>>(
    hub: EventHub<Payloads>,
    name: Name,
    callback: Callback<this, EventArguments<Payloads, Name>>,
  ): void {
    this.disposables.listen(hub, name, this, callback);
  }

  /** Registers a cleanup that runs when the session ends. */
  protected onClose(undo: () => void): void {
    this.disposables.add(undo);
  }
}

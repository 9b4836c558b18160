import type { Callback } from '#framework/callback';
import { Disposables, type EventHub } from '#framework/disposables';
import type { EventArguments, NameOf } from '#framework/event-proxy';
import { ScriptObject } from '#framework/script-object';
import type { ToolSet } from '#framework/tool-set';

/**
 * The base of models and controllers: there is one object of each class, which lives as long as the client, while
 * logins come and go. A play runs through `enter` (before the connection is opened), `afterEnterGame` (the player's
 * data are there) and `exit`.
 *
 * What was added with `listen`, `toolSet` and `onClose` ends by itself in `exit`: add it in `enter` or
 * `afterEnterGame`, not in the constructor. Overrides call the operation of the base, too.
 */
export class GameBehavior extends ScriptObject {
  private static readonly instances = new Map<typeof GameBehavior, GameBehavior>();

  private readonly playSpan = new Disposables();

  /** The one object of the class, made when it is first asked for. A class names its type with `declare`. */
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

  /** Ends the play. It may be called twice. */
  async exit(): Promise<void> {
    this.playSpan.end();
  }

  override destroy(): void {
    this.playSpan.end();
    super.destroy();
  }

  /** Timers that end with the play. */
  protected get toolSet(): ToolSet {
    return this.playSpan.toolSet;
  }

  /**
   * Calls a method for every such event until the play ends.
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
    this.playSpan.listen(hub, name, this, callback);
  }

  /** Keeps what takes something back that was just done, and calls it when the play ends. */
  protected onClose(undo: () => void): void {
    this.playSpan.add(undo);
  }
}

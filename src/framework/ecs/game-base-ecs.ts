import { Component } from '#platform/ui/component';
import type { Callback } from '../callback';
import { ScriptObject } from '../script-object';
import { Task } from '../task';
import { type BeatListener, UpdateBeat } from '../update-beat';
import { ECSWorld } from './ecs-world';

/** One step of loading a world. The next step waits for its promise. */
type WorldStep = () => unknown;

/**
 * Base class of worlds that the player looks into, such as the city. A subclass lists the steps that load it:
 *
 * ```ts
 * export class CampEcs extends GameBaseECS {
 *   override getTlInitView() {
 *     return [this.createGround, this.loadTents];
 *   }
 * }
 * ```
 *
 * `load` and `unload` can be called repeatedly. After `unload` no further step runs.
 */
export abstract class GameBaseECS extends ScriptObject {
  readonly _ecs = new ECSWorld();
  /** Waits until a condition is met or the world is unloaded. */
  readonly _task = { waitUntil: this.waitUntil.bind(this) };
  /** The component that the world is drawn in, from `load` until `unload`. */
  stageCom: Component | undefined;
  rootCom: Component | undefined;

  private beat: BeatListener | undefined;

  getTlInitView(): readonly WorldStep[] {
    return [];
  }

  /** Steps that run after those of `getTlInitView`. */
  getTlOnEnter(): readonly WorldStep[] {
    return [];
  }

  /** Shows the world in a component, which it fills. The promise ends after the last step. */
  async load(parent: Component): Promise<void> {
    this.unload();
    const stageCom = new Component();
    stageCom.toFullCenterParent(parent);
    this.stageCom = stageCom;
    this._ecs.start();
    this.beat = UpdateBeat.addListener(this._ecs.update, this._ecs);
    for (const step of [...this.getTlInitView(), ...this.getTlOnEnter()]) {
      await step.call(this);
      if (this.stageCom !== stageCom) return;
    }
  }

  unload(): void {
    UpdateBeat.removeListener(this.beat);
    this._ecs.stop();
    this._ecs.clear();
    this.stageCom?.destroy();
    this.stageCom = undefined;
    this.rootCom = undefined;
  }

  override destroy(): void {
    this.unload();
    super.destroy();
  }

  private waitUntil<Caller>(predicate: Callback<Caller>, caller?: Caller): Promise<void> {
    const { stageCom } = this;
    return Task.instance.waitUntil(() => this.stageCom !== stageCom || predicate.call(caller as Caller));
  }
}

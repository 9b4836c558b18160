import { Component } from '#platform/ui/component';
import type { Callback } from '../callback';
import { ScriptObject } from '../script-object';
import { Task } from '../task';
import { type BeatListener, UpdateBeat } from '../update-beat';
import { ECSWorld } from './ecs-world';

/** One step of loading a world. The next one waits for it. */
type WorldStep = () => unknown;

/**
 * The base of a world that the player looks into, such as the city. It says in which steps it comes to be:
 *
 * ```ts
 * export class CampEcs extends GameBaseECS {
 *   override getTlInitView() {
 *     return [this.createGround, this.loadTents];
 *   }
 * }
 * ```
 *
 * `load` and `unload` may follow each other as often as needed. A world that is unloaded meanwhile takes no further
 * step.
 */
export abstract class GameBaseECS extends ScriptObject {
  readonly _ecs = new ECSWorld();
  /** Waits for the steps. They also end when the world is unloaded. */
  readonly _task = { waitUntil: this.waitUntil.bind(this) };
  /** What the world is drawn in, from `load` until `unload`. */
  stageCom: Component | undefined;
  rootCom: Component | undefined;

  private beat: BeatListener | undefined;

  getTlInitView(): readonly WorldStep[] {
    return [];
  }

  /** What is done once the world has come to be. */
  getTlOnEnter(): readonly WorldStep[] {
    return [];
  }

  /** Shows the world in a component, which it fills, and ends when all steps are taken. */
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

import { ScriptObject } from '../script-object';
import type { ECSWorld } from './ecs-world';

/** The life cycle of a system. Later states have greater numbers. */
export enum ECSSystemStateEnum {
  none,
  loading,
  loaded,
  running,
  stopped,
  destroyed,
}

/**
 * One responsibility in a world, such as the map or the march of its soldiers. The world calls, in this order:
 *
 * - `loadAsync`: load what the system needs. The next system waits. Check `destroyed` after every `await`.
 * - `load`: everything is loaded.
 * - `start`, `update` every frame, `stop`: while the world runs.
 * - `unload`, `destroy`: release everything.
 */
export abstract class ECSSystem extends ScriptObject {
  /** The world that the system was added to. */
  ecs!: ECSWorld;
  state = ECSSystemStateEnum.none;

  async loadAsync(): Promise<void> {}

  load(): void {}

  start(): void {}

  /** @param _elapsed - milliseconds since the last frame */
  update(_elapsed: number): void {}

  stop(): void {}

  unload(): void {}

  override destroy(): void {
    this.state = ECSSystemStateEnum.destroyed;
    super.destroy();
  }
}

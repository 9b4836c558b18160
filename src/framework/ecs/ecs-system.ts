import { ScriptObject } from '../script-object';
import type { ECSWorld } from './ecs-world';

/** How far a system has come. The later state is the greater number. */
export enum ECSSystemStateEnum {
  none,
  loading,
  loaded,
  running,
  stopped,
  destroyed,
}

/**
 * One task of a world, such as the map or the march of its soldiers. The world calls, in this order:
 *
 * - `loadAsync`: load what the system needs. The next system waits. Look at `destroyed` after every `await`.
 * - `load`: everything is there.
 * - `start`, `update` with every frame, `stop`: while the world runs.
 * - `unload`, `destroy`: let go of what was taken.
 */
export abstract class ECSSystem extends ScriptObject {
  /** The world that it was added to. */
  ecs!: ECSWorld;
  state = ECSSystemStateEnum.none;

  async loadAsync(): Promise<void> {}

  load(): void {}

  start(): void {}

  /** @param _elapsed - milliseconds since the frame before */
  update(_elapsed: number): void {}

  stop(): void {}

  unload(): void {}

  override destroy(): void {
    this.state = ECSSystemStateEnum.destroyed;
    super.destroy();
  }
}

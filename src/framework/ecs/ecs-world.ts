import { ScriptObject } from '../script-object';
import { EntityMgr } from './entity-mgr';
import { SystemMgr } from './system-mgr';

/**
 * A world of entities and the systems that move them:
 *
 * ```ts
 * const ecs = new ECSWorld();
 * ecs.systemMgr.add(new MapSystem()).add(new MarchSystem());
 * ecs.start();
 * UpdateBeat.addListener(ecs.update, ecs);
 * ```
 */
export class ECSWorld extends ScriptObject {
  readonly entityMgr = new EntityMgr();
  readonly systemMgr = new SystemMgr(this);

  /** Starts the loaded systems. Those that are still loading start when they are ready. */
  start(): void {
    this.systemMgr.start();
  }

  stop(): void {
    this.systemMgr.stop();
  }

  /** @param elapsed - milliseconds since the last frame */
  update(elapsed: number): void {
    this.systemMgr.update(elapsed);
  }

  /** Destroys all systems and entities. New ones can be added afterwards. */
  clear(): void {
    this.systemMgr.clear();
    this.entityMgr.clear();
  }

  override destroy(): void {
    this.stop();
    this.clear();
    super.destroy();
  }
}

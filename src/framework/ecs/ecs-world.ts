import { ScriptObject } from '../script-object';
import { EntityMgr } from './entity-mgr';
import { SystemMgr } from './system-mgr';

/**
 * A small world of entities, which systems bring to life:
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

  /** Lets the loaded systems run, and those still loading as soon as they are there. */
  start(): void {
    this.systemMgr.start();
  }

  stop(): void {
    this.systemMgr.stop();
  }

  /** @param elapsed - milliseconds since the frame before */
  update(elapsed: number): void {
    this.systemMgr.update(elapsed);
  }

  /** Empties the world. It can be filled again. */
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

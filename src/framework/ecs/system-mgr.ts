/*
 * Loads the systems of a world one at a time and calls their hooks as their `state` permits. A
 * system starts in one of two places: in `start`, if it has been loaded by then, or at the end of
 * its own load, if `isRunning` is already set. `clear` can come at any point of a load, so
 * `loadSystem` checks `destroyed` before and after it waits.
 */
import { guarded } from '#platform/guarded';
import { TaskQueue } from '../task-queue';
import type { ClassOf } from './ecs-entity';
import { type ECSSystem, ECSSystemStateEnum } from './ecs-system';
import type { ECSWorld } from './ecs-world';

/** The systems of a world, one of each class. */
export class SystemMgr {
  /**
   * Replaced instead of changed in place, so a loop over the systems is not disturbed when a hook
   * adds or clears some.
   */
  private systems: readonly ECSSystem[] = [];
  private loading = new TaskQueue();
  private isRunning = false;

  constructor(private readonly world: ECSWorld) {}

  /** Adds a system and loads it after the systems that were added before. */
  add(system: ECSSystem): this {
    system.ecs = this.world;
    this.systems = [...this.systems, system];
    this.loading.queue(this, () => this.loadSystem(system)).catch(reportError);
    return this;
  }

  get<System extends ECSSystem>(type: ClassOf<System>): System | undefined {
    return this.systems.find(system => system instanceof type) as System | undefined;
  }

  /** Whether all systems are loaded and running. */
  get isLoadedAndRunningAll(): boolean {
    return this.systems.every(({ state }) => state === ECSSystemStateEnum.running);
  }

  start(): void {
    this.isRunning = true;
    for (const system of this.systems) this.startSystem(system);
  }

  stop(): void {
    this.isRunning = false;
    for (const system of this.systems) stopSystem(system);
  }

  update(elapsed: number): void {
    for (const system of this.systems) {
      if (system.state === ECSSystemStateEnum.running) guarded(() => system.update(elapsed));
    }
  }

  /** Destroys all systems, also those that are still loading. */
  clear(): void {
    const { systems } = this;
    this.systems = [];
    // The old queue may still be waiting for a slow load; systems added from now on don't have to
    // wait for it.
    this.loading = new TaskQueue();
    for (const system of systems) endSystem(system);
  }

  private async loadSystem(system: ECSSystem): Promise<void> {
    if (system.destroyed) return;
    system.state = ECSSystemStateEnum.loading;
    try {
      await system.loadAsync();
      // Without this check, a system that was cleared during the wait would be loaded and perhaps
      // started after its end.
      if (system.destroyed) return;
      system.load();
      system.state = ECSSystemStateEnum.loaded;
    } catch (error) {
      // The other systems go on without it, and `isLoadedAndRunningAll` no longer waits for it.
      this.systems = this.systems.filter(other => other !== system);
      endSystem(system);
      throw error;
    }
    if (this.isRunning) this.startSystem(system);
  }

  private startSystem(system: ECSSystem): void {
    const { loaded, stopped, running } = ECSSystemStateEnum;
    if (system.state !== loaded && system.state !== stopped) return;
    // Set before the hook runs, so that a `start` called from within it doesn't start the system
    // twice.
    system.state = running;
    guarded(() => system.start());
  }
}

function stopSystem(system: ECSSystem): void {
  if (system.state !== ECSSystemStateEnum.running) return;
  system.state = ECSSystemStateEnum.stopped;
  guarded(() => system.stop());
}

function endSystem(system: ECSSystem): void {
  if (system.destroyed) return;
  stopSystem(system);
  // `stopSystem` has turned `running` (3) into `stopped` (4), so this holds from `loaded` (2) on.
  // A system that is still `loading` (1) is destroyed without `unload`.
  if (system.state >= ECSSystemStateEnum.loaded) guarded(() => system.unload());
  guarded(() => system.destroy());
}

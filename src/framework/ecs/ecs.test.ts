/*
 * Tests worlds, systems and entities together, then the repeated loading of a `GameBaseECS`. The
 * fake systems log their calls and stay in `loadAsync` until a test calls `ready` or `fail`, so
 * the test decides when each load ends. After such a call it awaits `settled`, so that the manager
 * can react before the log is checked.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { frames } from '#platform/time/time';
import { Component } from '#platform/ui/component';
import { ECSComponent } from './ecs-component';
import { ECSEntity } from './ecs-entity';
import { ECSSystem, ECSSystemStateEnum } from './ecs-system';
import { ECSWorld } from './ecs-world';
import { GameBaseECS } from './game-base-ecs';

/**
 * `setImmediate` fires after the pending promise callbacks have run, including those that they
 * queue themselves.
 */
const settled = () => new Promise(setImmediate);

let log: string[] = [];

class System extends ECSSystem {
  /**
   * Has to stand before `waiting`: fields are initialized in order, so further down the empty
   * functions would overwrite the real `resolve` and `reject`.
   */
  ready = (): void => {};
  fail = (_error: Error): void => {};
  private readonly waiting = new Promise<void>((resolve, reject) => {
    this.ready = resolve;
    this.fail = reject;
  });

  override async loadAsync() {
    log.push(`${this.className} loads`);
    await this.waiting;
  }
  override start = () => void log.push(`${this.className} starts`);
  override update = () => void log.push(`${this.className} updates`);
  override unload = () => void log.push(`${this.className} unloads`);
}
class MapSystem extends System {
  static override __cname = 'Map';
}
class MarchSystem extends System {
  static override __cname = 'March';
}

beforeEach(() => {
  log = [];
});

it('loads systems one after another and starts each as soon as it is loaded', async () => {
  const world = new ECSWorld();
  const [map, march] = [new MapSystem(), new MarchSystem()];
  world.systemMgr.add(map).add(march);
  world.start();
  await settled();
  expect(log).toEqual(['Map loads']);
  map.ready();
  await settled();
  world.update(16);
  // Map starts within its own loading task, hence before March begins to load. The update reaches
  // Map alone, as March is not running yet.
  expect(log.slice(1)).toEqual(['Map starts', 'March loads', 'Map updates']);
  expect(world.systemMgr.isLoadedAndRunningAll).toBe(false);
  march.ready();
  await settled();
  expect(world.systemMgr.isLoadedAndRunningAll).toBe(true);
  world.destroy();
  expect(log.slice(-2)).toEqual(['Map unloads', 'March unloads']);
});

it('drops a system that fails to load, and takes new ones after `clear`', async () => {
  const report = vi.spyOn(globalThis, 'reportError').mockImplementation(() => {});
  const world = new ECSWorld();
  const [broken, cleared, next] = [new MapSystem(), new MarchSystem(), new MarchSystem()];
  world.systemMgr.add(broken).add(cleared);
  await settled();
  broken.fail(new Error('no map'));
  await settled();
  expect(report).toHaveBeenCalledOnce();
  // The failed system is `destroyed`, which is 5 and so greater than `loaded` with 2: a check for
  // at least `loaded` passes for it, too.
  expect(broken.state).toBeGreaterThanOrEqual(ECSSystemStateEnum.loaded);
  expect(world.systemMgr.get(MapSystem)).toBeUndefined();

  world.clear();
  world.systemMgr.add(next);
  world.start();
  next.ready();
  // `clear` has destroyed this system, so the late end of its load leads to no start; the one
  // 'March starts' comes from `next`.
  cleared.ready();
  await settled();
  expect(world.systemMgr.get(MarchSystem)).toBe(next);
  expect(log.filter(line => line === 'March starts')).toHaveLength(1);
  report.mockRestore();
});

it('finds entities by id, class and components', () => {
  class Position extends ECSComponent {}
  class Soldier extends ECSEntity {}
  const { entityMgr } = new ECSWorld();
  const soldier = entityMgr.add(new Soldier('7'));
  const position = soldier.addCom(new Position());
  entityMgr.add(new Soldier('8'));
  entityMgr.add(new ECSEntity('9')).addCom(new Position());
  // Soldier 8 has no position, and entity 9 has one but is no `Soldier`.
  expect(entityMgr.getEntityByCom(Position, Soldier)).toEqual([soldier]);

  const successor = entityMgr.add(new Soldier('7'));
  expect([soldier.destroyed, position.destroyed, entityMgr.get('7')]).toEqual([true, true, successor]);
});

it('a world that is unloaded while it loads runs no further steps', async () => {
  class Camp extends GameBaseECS {
    isReady = false;
    override getTlInitView = () => [() => this._task.waitUntil(() => this.isReady), () => log.push('tents')];
  }
  const camp = new Camp();
  const parent = new Component();
  const first = camp.load(parent);
  // Unloads the first load, which is still waiting. Its wait ends at the next frame because
  // `stageCom` has changed, and it returns before 'tents'; one child remains in the parent, that
  // of the second load.
  const second = camp.load(parent);
  frames.turn(16);
  await first;
  expect([log, parent.numChildren]).toEqual([[], 1]);
  camp.isReady = true;
  await settled();
  frames.turn(16);
  await second;
  expect(log).toEqual(['tents']);
  camp.unload();
  expect(parent.numChildren).toBe(0);
});

import { ECSSystem } from '#framework/ecs/ecs-system';
import { FW } from '#framework/fw';
import { takeTime } from '#framework/ui/arrivals';
import type { RemoveType } from '#framework/ui/ui-package-mgr';
import { isDrawing } from '#platform/look/drawings/drawing-turns';
import type { Component } from '#platform/ui/component';
import type { BattleLayerOrder } from '../battle-util';
import type { BattleECS } from './battle-ecs';

/**
 * The battle begins even if some drawing never gets ready, in milliseconds. A slow phone draws an army for seconds: rings
 * and bars without anybody between them would march in meanwhile.
 */
const longestWait = 10_000;

/**
 * The base of everything that makes up a shown battle: its map, its fighters, what lies over them.
 *
 * ```ts
 * export class BattleMapSystem extends BattleECSSystemBase {
 *   override async loadAsync(): Promise<void> {
 *     const map = await this.createCom('ui://战斗/组件_战场_地图');
 *     if (map) this.addComToRoot(map, BattleLayerOrder.map);
 *   }
 * }
 * ```
 *
 * Each report of a battle has systems of its own.
 */
export abstract class BattleECSSystemBase extends ECSSystem {
  /** What the system shows. It ends with the system. */
  com: Component | undefined;

  /** @param battleECS - the replay that it belongs to */
  constructor(readonly battleECS: BattleECS) {
    super();
  }

  /** Makes the system's component. Gives nothing when the battle was left meanwhile. */
  protected async createCom(url: string, removeType: RemoveType = 'pool'): Promise<Component | undefined> {
    // Built in one frame, all systems would hold up whatever the player still sees.
    await takeTime();
    const com = await FW.UIPackageMgr.createComAsync(url, removeType);
    if (com && this.destroyed) FW.UIPackageMgr.deleteObject(com);
    else this.com = com;
    return this.com;
  }

  /** Waits until all pictures that were asked for can be seen, and whatever else the system needs for it is ready. */
  protected async waitUntilSeen(isReady: () => boolean = () => true): Promise<void> {
    const isSeen = (): boolean => this.destroyed || (isReady() && !isDrawing());
    await FW.Task.waitUntil(isSeen, undefined, 0, longestWait);
  }

  /** Puts a component on the battlefield, which is 720 × 1280 on every display. */
  addComToRoot(com: Component, layer: BattleLayerOrder): void {
    com.sortingOrder = layer;
    this.battleECS.rootCom?.addChild(com);
  }

  /** Puts a component over the battlefield, where the whole display is free. */
  addComToUI(com: Component, layer: BattleLayerOrder): void {
    com.sortingOrder = layer;
    this.battleECS.uiCom?.addChild(com);
  }

  override destroy(): void {
    if (this.com) FW.UIPackageMgr.deleteObject(this.com);
    this.com = undefined;
    super.destroy();
  }
}

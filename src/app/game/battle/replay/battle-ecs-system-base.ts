import { ECSSystem } from '#framework/ecs/ecs-system';
import { FW } from '#framework/fw';
import { nextFrame } from '#framework/ui/pending-views';
import type { RemoveType } from '#framework/ui/ui-package-mgr';
import { isDrawing } from '#platform/look/drawings/draw-queue';
import type { Component } from '#platform/ui/component';
import type { BattleLayerOrder } from '../battle-util';
import type { BattleECS } from './battle-ecs';

/**
 * Milliseconds to wait for drawings before the battle starts without them. Slow phones need several seconds for an
 * army, and without the delay they would show HP bars without fighters.
 */
const drawTimeout = 10_000;

/**
 * Base class of the systems of a replay: the map, the fighters and the HUD.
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
 * Each battle of a chain gets new systems.
 */
export abstract class BattleECSSystemBase extends ECSSystem {
  /** Component of the system, removed together with it. */
  com: Component | undefined;

  constructor(readonly battleECS: BattleECS) {
    super();
  }

  /** Creates the system's component. Returns `undefined` if the battle was closed meanwhile. */
  protected async createCom(url: string, removeType: RemoveType = 'pool'): Promise<Component | undefined> {
    // Spreads the work over several frames: creating all systems in one would freeze the current screen.
    await nextFrame();
    const com = await FW.UIPackageMgr.createComAsync(url, removeType);
    if (com && this.destroyed) FW.UIPackageMgr.deleteObject(com);
    else this.com = com;
    return this.com;
  }

  /** Waits until `isReady` returns true and all requested pictures are drawn, but not longer than the timeout. */
  protected async waitUntilDrawn(isReady: () => boolean = () => true): Promise<void> {
    const isSeen = (): boolean => this.destroyed || (isReady() && !isDrawing());
    await FW.Task.waitUntil(isSeen, undefined, 0, drawTimeout);
  }

  /** Adds a component to the battlefield, which is 720 × 1280 on every screen. */
  addComToRoot(com: Component, layer: BattleLayerOrder): void {
    com.sortingOrder = layer;
    this.battleECS.rootCom?.addChild(com);
  }

  /** Adds a component to the layer above the battlefield, which is as large as the screen. */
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

import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { cullChildren } from '#platform/ui/culling';
import { type Cell, keyOf } from '../land/neighbours';
import { LayerName } from '../land/tile-map';
import { TileMapUtil } from '../land/tile-map-util';
import { ExpeditionGrid } from './expedition-grid';
import { GridPathfinder } from './grid-pathfinder';
import { layGround } from './ground';

/** Number of cells around the player within which the clouds vanish. */
const sight = { x: 1, y: 2 };
/** Maximum number of pixels by which objects reach out of their cells. */
const overhang = 330;

/** View of a land: its cells, their events, and the clouds. */
export class LandView extends GridPathfinder {
  tileMapUtil!: TileMapUtil;
  /** All cells, in the order in which they were created. */
  allGrid: ExpeditionGrid[] = [];
  /** All cells, by `keyOf` their column and row. */
  layerGrid: Record<string, ExpeditionGrid> = {};

  readonly _nodeMap: Record<string, Component> = {};

  /**
   * @param stage - component that everything is drawn in
   * @param root - component with the size of the whole land
   */
  constructor(
    private readonly stage: Component,
    readonly root: Component,
  ) {
    super();
  }

  // ---- Map

  async loadTileMap(path: string): Promise<void> {
    const loader = new TileMapUtil();
    await loader.loadTileMap(path);
    this.tileMapUtil = loader;
    this.initGrid();
  }

  initGrid(): void {
    const { tileMap } = this.tileMapUtil;
    const { width, height } = tileMap;
    this.createNodes(width, height);
    for (const [at, layer] of tileMap.getLayerList().entries()) {
      const container = this.createGComponent(layer.zOrder, layer.name);
      if (layer.name === LayerName.events) continue;
      for (const [index, tile] of layer.grids.entries()) {
        if (at && !tile) continue;
        const [gx, gy] = [index % width, Math.floor(index / width)];
        const grid = this.gridAt(gx, gy) ?? this.createGrid(container, gx, gy, tileMap.getRes(tile));
        if (layer.name === LayerName.ornament) {
          grid.setOrnament(tileMap.getRes(tile), container);
        } else if (layer.name === LayerName.blocked) {
          grid.showStop();
          this.nodeAt(gx, gy)!.type = -1;
        }
      }
    }
    this.placeEvents();
    const clouds = this.createGComponent(20, LayerName.blocked);
    for (const grid of this.allGrid) {
      grid.setBlack(clouds);
      grid.setBack(true);
    }
  }

  private createGrid(container: Component, gx: number, gy: number, image: string): ExpeditionGrid {
    const grid = new ExpeditionGrid(container, gx, gy, image);
    layGround(grid.com, image, (name, order) => this.createGComponent(order, name));
    this.allGrid.push(grid);
    this.layerGrid[keyOf({ x: gx, y: gy })] = grid;
    return grid;
  }

  protected gridAt(x: number, y: number): ExpeditionGrid | undefined {
    return this.layerGrid[keyOf({ x, y })];
  }

  /** Returns the layer with this name, and creates it on first use. Only children in view are drawn. */
  createGComponent(zOrder: number, name = 'default'): Component {
    const known = this._nodeMap[name];
    if (known) return known;
    const layer = new Component();
    layer.sortingOrder = zOrder;
    this.stage.addChild(layer);
    cullChildren(layer, overhang);
    this._nodeMap[name] = layer;
    return layer;
  }

  // ---- Events

  private get eventRows(): RefRow<'epicGridRef'>[] {
    const { playInfo } = DI.ModelMgr.ModelExpediton;
    return DI.Ref.RefMgrepicGridRef.getTlRef('stageRefId', playInfo?.curStageRefId ?? 0);
  }

  private placeEvents(): void {
    const container = this.createGComponent(10, LayerName.ornament);
    for (const row of this.eventRows) {
      const grid = this.gridAt(row.gridX, row.gridY);
      if (grid) grid.setEvent(row, container);
      else FW.Log.error(`初始化事件鸽子有误:${row.gridX},${row.gridY}||关卡Id:${row.stageRefId}`);
    }
  }

  /** Refreshes a cell after its event has changed, or after another event has unlocked a new one here. */
  updateGrid(gx: number, gy: number): void {
    const grid = this.gridAt(gx, gy);
    if (!grid) return;
    grid.resetPreEvent();
    const container = this.createGComponent(10, LayerName.ornament);
    for (const row of this.eventRows) {
      if (row.gridX === gx && row.gridY === gy) grid.setEvent(row, container);
    }
  }

  // ---- Clouds

  /** Removes the cloud over a cell. Returns `false` if there is no such cell. */
  refreshBlackByPos(gx: number, gy: number): boolean {
    const grid = this.gridAt(gx, gy);
    grid?.setBack(false);
    return !!grid;
  }

  /** Removes the clouds around a cell, and saves that on the server. */
  changeBlackPos(gx: number, gy: number): void {
    const seen: Cell[] = [];
    for (let x = gx - sight.x; x <= gx + sight.x; x++) {
      for (let y = gy - sight.y; y <= gy + sight.y; y++) {
        if (this.refreshBlackByPos(x, y)) seen.push({ x, y });
      }
    }
    void DI.ModelMgr.ModelExpediton.CmdEpicGridSaveReqMsg(seen);
  }

  destroy(): void {
    for (const grid of this.allGrid) grid.destroy();
    this.allGrid = [];
    this.layerGrid = {};
  }
}

import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { cullChildren } from '#platform/ui/culling';
import { keyOf, type Place } from '../land/neighbours';
import { LayerName } from '../land/tile-map';
import { TileMapUtil } from '../land/tile-map-util';
import { ExpeditionGrid } from './expedition-grid';
import { GridWays } from './grid-ways';
import { layGround } from './ground';

/** How far around a cell the clouds go when the player comes there. */
const sight = { x: 1, y: 2 };
/** How far things stand out of their cells at most, in pixels. */
const overhang = 330;

/** A land on the screen: its cells, what happens there, and the clouds. */
export class LandView extends GridWays {
  tileMapUtil!: TileMapUtil;
  /** All cells, in the order in which they were made. */
  allGrid: ExpeditionGrid[] = [];
  /** All cells by column and row. */
  layerGrid: Record<string, ExpeditionGrid> = {};

  readonly _nodeMap: Record<string, Component> = {};

  /**
   * @param stage - where everything is drawn
   * @param root - as large as the land
   */
  constructor(
    private readonly stage: Component,
    readonly root: Component,
  ) {
    super();
  }

  // ---- The land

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

  /** The layer of that name, made when it is first asked for. Only what is in sight is drawn. */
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

  /** Something has happened on a cell, or another event has made room for its next one. */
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

  /** Lets the cloud over one cell go. False where there is no cell. */
  refreshBlackByPos(gx: number, gy: number): boolean {
    const grid = this.gridAt(gx, gy);
    grid?.setBack(false);
    return !!grid;
  }

  /** Lets those around a cell go for good. */
  changeBlackPos(gx: number, gy: number): void {
    const seen: Place[] = [];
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

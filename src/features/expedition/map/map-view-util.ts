import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { ExpeditionGridEvent, ExpeditionGridType } from '#app/enum/expedition';
import type { RefRow } from '#app/ref/ref-rows';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { cullChildren } from '#platform/ui/culling';
import { Tween } from '#platform/ui/tween';
import { keyOf, neighbours, type Place } from '../land/neighbours';
import { LayerName } from '../land/tile-map';
import { TileMapUtil } from '../land/tile-map-util';
import { ExpeditionGrid, eventRow } from './expedition-grid';
import { ExpeditionPlayer } from './expedition-player';
import { GridWays } from './grid-ways';
import { layGround } from './ground';
import type { PathNode } from './path-node';
import { playerPlace } from './places';

/** Seconds that a step takes. */
const stepTime = 0.2;
/** How far around a cell the clouds go when the player comes there. */
const sight = { x: 1, y: 2 };
/** Things stand out of their cells by up to so many pixels. */
const overhang = 330;

/** The map of a journey: its cells with their events, the clouds, and the player who walks there. */
export class MapViewUtil extends GridWays {
  tileMapUtil!: TileMapUtil;
  /** In the order in which they were made, … */
  allGrid: ExpeditionGrid[] = [];
  /** … and by column and row. */
  layerGrid: Record<string, ExpeditionGrid> = {};
  player: ExpeditionPlayer | undefined;
  /** Set while the player is on his way. */
  moveLock = false;
  /** The cells that are left of his way, the last one first. */
  path: PathNode[] = [];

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
        if (layer.name === LayerName.ornament) grid.setOrnament(tileMap.getRes(tile), container);
        else if (layer.name === LayerName.blocked) {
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

  private gridAt(x: number, y: number): ExpeditionGrid | undefined {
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

  /** Acts on the event of a cell, if there is one. */
  eventAction(gx: number, gy: number): boolean {
    const grid = this.gridAt(gx, gy);
    if (grid?.gridType !== ExpeditionGridType.Event) return false;
    if (grid.eventType === ExpeditionGridEvent.transmit) this.teleport(grid);
    else if (grid.eventType === ExpeditionGridEvent.roadBlock) DI.showTipFW('无法通行，需要完成前置事件');
    else grid.showEvent();
    return true;
  }

  private teleport({ eventId }: ExpeditionGrid): void {
    const { position = '' } = eventRow(eventId)?.clickEffect[0] ?? {};
    const [gx, gy] = position.split('_').map(Number);
    FW.showTip(`${FW.G_W('传送成功至坐标:')}${gx},${gy}`);
    this.changeBlackPos(gx, gy);
    DI.DIEvent.dispatchEvent(DIEventType.EXPEDITION_MOVE_CAMERA, gx, gy);
    this.player?.setGridPos(gx, gy, true);
    this.player?.stopMove();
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

  // ---- The player

  creatPlayer(): void {
    this.player = new ExpeditionPlayer(this.createGComponent(10, LayerName.ornament));
  }

  /** @param reveal - he is here for the first time: the clouds around him go */
  initStartPos(gx: number, gy: number, reveal = false): void {
    this.player?.setGridPos(gx, gy, true);
    if (reveal) this.changeBlackPos(gx, gy);
  }

  /** The player has tapped on a cell. */
  onClick(gx: number, gy: number): void {
    const { player } = this;
    if (!player || (player.gx === gx && player.gy === gy)) return;
    if (this.nodeAt(gx, gy)?.type === -1) DI.showTipFW('此处无法通行');
    else if (this.moveLock) DI.showTipFW('角色移动中');
    else if (!this.checkIsNear(player.gx, player.gy, gx, gy) || !this.eventAction(gx, gy))
      this.startMove(player.gx, player.gy, gx, gy);
  }

  checkIsNear(px: number, py: number, gx: number, gy: number): boolean {
    return neighbours({ x: px, y: py }).some(({ x, y }) => x === gx && y === gy);
  }

  startMove(fromX: number, fromY: number, toX: number, toY: number): void {
    this.moveLock = true;
    this.findPath({ x: fromX, y: fromY }, { x: toX, y: toY });
  }

  findPath(start: Place, goal: Place): void {
    this.clearAllGuide();
    const end = this.search(start, goal);
    if (end) this.generatePath(end);
    else this.moveLock = false;
  }

  /** Marks the way that the search has found, and lets the player go it. */
  generatePath(goal: PathNode): void {
    this.path = [];
    for (let node: PathNode | undefined = goal; node; node = node.parent) {
      this.path.push(node);
      // He stands on the first one.
      if (node.parent) this.gridAt(node.x, node.y)?.setGuideTMC(true);
    }
    this.playMove(this.path);
  }

  /** Goes a step, and then the next one. He stops before an event, and acts on it. */
  playMove(path: PathNode[]): void {
    const { player } = this;
    const next = path.pop();
    if (!next || !player) return;
    const { x: gx, y: gy } = next;
    this.changeBlackPos(gx, gy);
    this.gridAt(gx, gy)?.setGuideTMC(false);
    if (this.eventAction(gx, gy)) {
      for (const { x, y } of path) this.gridAt(x, y)?.setGuideTMC(false);
      this.arrive();
      return;
    }
    const target = playerPlace(gx, gy);
    player.startMove(gx, gy);
    if (target.x !== player.posX) player.setScaleX(Math.sign(target.x - player.posX));
    Tween.to([player.posX, player.posY], [target.x, target.y], stepTime, {
      target: player.com,
      onStep: (x, y) => player.setComPos(x, y),
      onEnd: () => {
        if (path.length) this.playMove(path);
        else this.arrive();
      },
    });
  }

  private arrive(): void {
    this.player?.stopMove();
    this.moveLock = false;
  }

  clearAllGuide(): void {
    for (const grid of this.allGrid) grid.setGuideTMC(false);
  }

  destroy(): void {
    for (const grid of this.allGrid) grid.destroy();
    this.player?.destroy();
    this.player = undefined;
    this.allGrid = [];
    this.layerGrid = {};
    this.path = [];
  }
}

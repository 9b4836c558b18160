import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { ExpeditionGridEvent, ExpeditionGridType } from '#app/enum/expedition';
import { FW } from '#framework/fw';
import { Tween } from '#platform/ui/tween';
import { type Cell, neighbours } from '../land/neighbours';
import { LayerName } from '../land/tile-map';
import { type ExpeditionGrid, eventRow } from './expedition-grid';
import { ExpeditionPlayer } from './expedition-player';
import { LandView } from './land-view';
import type { PathNode } from './path-node';
import { playerPlace } from './places';

/** Seconds per step. */
const stepTime = 0.2;

/** The map of a journey: the land, and the player who walks there. */
export class MapViewUtil extends LandView {
  player: ExpeditionPlayer | undefined;
  /** Set while the player is walking. */
  moveLock = false;
  /** Cells that are left of the player's path, in reverse order. */
  path: PathNode[] = [];

  creatPlayer(): void {
    this.player = new ExpeditionPlayer(this.createGComponent(10, LayerName.ornament));
  }

  /** @param reveal - removes the clouds around the player, on a first visit */
  initStartPos(gx: number, gy: number, reveal = false): void {
    this.player?.setGridPos(gx, gy, true);
    if (reveal) this.changeBlackPos(gx, gy);
  }

  /** Called when the player taps on a cell. */
  onClick(gx: number, gy: number): void {
    const { player } = this;
    if (!player || (player.gx === gx && player.gy === gy)) return;
    if (this.nodeAt(gx, gy)?.type === -1) {
      DI.showTipFW('此处无法通行');
    } else if (this.moveLock) {
      DI.showTipFW('角色移动中');
    } else if (!this.checkIsNear(player.gx, player.gy, gx, gy) || !this.eventAction(gx, gy)) {
      this.startMove(player.gx, player.gy, gx, gy);
    }
  }

  checkIsNear(px: number, py: number, gx: number, gy: number): boolean {
    return neighbours({ x: px, y: py }).some(({ x, y }) => x === gx && y === gy);
  }

  startMove(fromX: number, fromY: number, toX: number, toY: number): void {
    this.moveLock = true;
    this.findPath({ x: fromX, y: fromY }, { x: toX, y: toY });
  }

  findPath(start: Cell, goal: Cell): void {
    this.clearAllGuide();
    const end = this.search(start, goal);
    if (end) this.generatePath(end);
    else this.moveLock = false;
  }

  /** Marks the path that the search has found, and starts walking. */
  generatePath(goal: PathNode): void {
    this.path = [];
    for (let node: PathNode | undefined = goal; node; node = node.parent) {
      this.path.push(node);
      // The player already stands on the first cell.
      if (node.parent) this.gridAt(node.x, node.y)?.setGuideTMC(true);
    }
    this.playMove(this.path);
  }

  /** Walks the path step by step. Stops in front of an event and starts it. */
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

  // ---- Events

  /** Starts the event of a cell. Returns `false` if there is none. */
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
    DI.showTip(`${FW.G_W('传送成功至坐标:')}${gx},${gy}`);
    this.changeBlackPos(gx, gy);
    DI.DIEvent.dispatchEvent(DIEventType.EXPEDITION_MOVE_CAMERA, gx, gy);
    this.player?.setGridPos(gx, gy, true);
    this.player?.stopMove();
  }

  override destroy(): void {
    this.player?.destroy();
    this.player = undefined;
    this.path = [];
    super.destroy();
  }
}

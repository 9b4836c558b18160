import { DI } from '#app/controller/di';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { ownFigure } from '../own-figure';
import { depth, playerPlace } from './places';

/** Figures of players are drawn for close-ups, so the map needs them smaller. */
const figureScale = 0.67;

/** The player's figure on the map. */
export class ExpeditionPlayer {
  gx = 0;
  gy = 0;

  readonly com: Component;
  private readonly ani: SoldierAni | undefined;
  private direction = 1;

  constructor(container: Component) {
    this.com = FW.UIPackageMgr.createCom('ui://将军远征/组件_远征_场景武将')!;
    this.com.touchable = false;
    container.addChild(this.com);
    this.ani = SoldierAni.createHero2(ownFigure().refId);
    if (!this.ani) return;
    this.com.tm('pos', Component).addChild(this.ani.container);
    this.setScaleX(this.direction);
  }

  get posX(): number {
    return this.com.x;
  }

  get posY(): number {
    return this.com.y;
  }

  /** @param place - moves the figure there at once */
  setGridPos(gx: number, gy: number, place = false): void {
    this.gx = gx;
    this.gy = gy;
    this.com.sortingOrder = depth.person(gy);
    if (place) this.autoSetPos();
  }

  private autoSetPos(): void {
    const { x, y } = playerPlace(this.gx, this.gy);
    this.setComPos(x, y);
  }

  setComPos(x: number, y: number): void {
    this.com.setPosition(x, y);
  }

  /** Starts the walking animation. The caller moves the figure. */
  startMove(gx: number, gy: number): void {
    this.setGridPos(gx, gy);
    this.ani?.playMove();
  }

  /** @param direction - −1 looks to the left, 1 to the right */
  setScaleX(direction: number): void {
    this.direction = direction;
    this.ani?.container.setScale(direction * figureScale, figureScale);
  }

  /** Stops the walking animation and saves the position on the server. */
  stopMove(): void {
    this.ani?.playIdle();
    void DI.ModelMgr.ModelExpediton.CmdEpicMoveReqMsg(this.gx, this.gy);
  }

  destroy(): void {
    this.ani?.destroy();
    FW.UIPackageMgr.deleteObject(this.com);
  }
}

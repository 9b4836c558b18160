import { DI } from '#app/controller/di';
import { ExpeditionGridEvent, ExpeditionGridType } from '#app/enum/expedition';
import type { RefRow } from '#app/ref/ref-rows';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { Point } from '#platform/point';
import type { Component } from '#platform/ui/component';
import { Loader } from '#platform/ui/loader';
import { Tween } from '#platform/ui/tween';
import { ExpeditionNPC } from './expedition-npc';
import { cellPlace, depth, figurePosition, fogPosition, objectPosition, showObject } from './places';

type GridRow = RefRow<'epicGridRef'>;
type EventRow = RefRow<'epicEventRef'>;

const clouds = ['field-map/fog', 'field-map/fog-2'];
/** Seconds that a cloud takes to fade out. */
const clearingTime = 0.5;

/** Cell of the map, with the object on it and the cloud over it. */
export class ExpeditionGrid {
  readonly com: Component;
  gridType: ExpeditionGridType;
  /** Id of the event that the cell shows. */
  eventId = 0;
  eventType: number | undefined;
  /** Ids of the events that have to be complete before an event appears here, without duplicates. */
  preEventRefId: number[] = [];
  /** Whether all required events are complete, and how many are. */
  valid = true;
  validIndex = 0;
  /** Enemy or talking figure on this cell. */
  npc: ExpeditionNPC | undefined;
  isCovered = false;
  /** Light over a teleporter. */
  private light: Component | undefined;

  private readonly thing: Loader;
  private readonly cloud: Loader;

  constructor(
    container: Component,
    readonly gx: number,
    readonly gy: number,
    image: string,
    kind = ExpeditionGridType.Normal,
  ) {
    this.gridType = kind;
    this.com = FW.UIPackageMgr.createCom('ui://将军远征/组件_远征格子')!;
    this.thing = this.com.tm('img_ornament', Loader);
    this.cloud = this.com.tm('img_black', Loader);
    const { x, y } = cellPlace(gx, gy);
    this.com.setPosition(x, y);
    container.addChild(this.com);
    this.com.tm('img_res', Loader).url = ResourceMgr.handlePath(image);
    this.com.tm('lb_pos').text = `${gx},${gy}`;
  }

  // ---- Path

  /** Marks the cell as part of the player's path. */
  setGuideTMC(on: boolean): void {
    this.com.setSelectedPage('寻路', on);
  }

  isStop(): boolean {
    return this.gridType > ExpeditionGridType.Normal;
  }

  showStop(): void {
    this.com.setSelectedPage('通行', this.isStop());
  }

  // ---- The cloud

  setBlack(container?: Component): void {
    this.cloud.url = clouds[(this.gx + this.gy) % clouds.length];
    if (container) move(this.cloud, container, fogPosition(this.com));
  }

  /** Covers the cell, or fades its cloud out. */
  setBack(covered = true): void {
    this.npc?.setSoldierVisible(!covered);
    if (this.light) this.light.visible = !covered;
    if (covered === this.isCovered) return;
    this.isCovered = covered;
    const { cloud } = this;
    Tween.kill(cloud);
    cloud.visible = true;
    if (covered) {
      cloud.alpha = 1;
    } else {
      Tween.to(cloud.alpha, 0, clearingTime, {
        target: cloud,
        onStep: alpha => {
          cloud.alpha = alpha;
        },
        onEnd: () => {
          cloud.visible = false;
        },
      });
    }
  }

  // ---- Objects

  setOrnament(image: string, container?: Component): void {
    this.gridType = ExpeditionGridType.Ornament;
    this.showObject(image, container);
  }

  private showObject(image: string, container?: Component): void {
    const { thing } = this;
    showObject(thing, image);
    if (!container) return;
    thing.sortingOrder = depth.thing(this.gy);
    move(thing, container, objectPosition(this.com));
  }

  /** Whether a point of the stage hits the object or figure on this cell. Pictures are larger than their cells. */
  isObjectAt(x: number, y: number): boolean {
    if (this.gridType !== ExpeditionGridType.Event || this.isCovered) return false;
    if (this.npc) return this.npc.isAt(x, y);
    const { thing } = this;
    const [left, top] = [thing.x - thing.pivotX * thing.width, thing.y - thing.pivotY * thing.height];
    return x > left && x < left + thing.width && y > top && y < top + thing.height;
  }

  // ---- Events

  resetPreEvent(): void {
    this.preEventRefId = [];
  }

  /** Shows an event, or what remains after it. Does nothing while required events are incomplete. */
  setEvent({ preEventRefId, eventRefId }: GridRow, container: Component): void {
    const { ModelExpediton } = DI.ModelMgr;
    const waitsFor = this.preEventRefId;
    if (preEventRefId && !waitsFor.includes(preEventRefId)) waitsFor.push(preEventRefId);
    this.validIndex = ModelExpediton.checkGridState(waitsFor);
    this.valid = this.validIndex === waitsFor.length;
    const event = eventRow(eventRefId);
    if (!this.valid || !event) return;
    this.eventId = eventRefId;
    this.eventType = event.model;
    this.clear();
    const [closed, open = ''] = event.aniUrl.split('|');
    if (ModelExpediton.checkGridcomplete(eventRefId)) {
      this.gridType = ExpeditionGridType.Normal;
      this.showObject(event.model === ExpeditionGridEvent.roadBlock ? open : '', container);
      return;
    }
    this.gridType = ExpeditionGridType.Event;
    const { monster, npc } = ExpeditionGridEvent;
    if (event.model === monster || event.model === npc) {
      this.showObject('');
      this.npc = this.createFigure(event, container);
    } else {
      this.showObject(closed, container);
    }
    if (event.model === ExpeditionGridEvent.transmit) this.light = this.createLight(container);
  }

  /** Removes the figure and the light of the last event. */
  private clear(): void {
    this.npc?.destroy();
    this.npc = undefined;
    if (this.light) FW.UIPackageMgr.deleteObject(this.light);
    this.light = undefined;
  }

  private createLight(container: Component): Component {
    const light = FW.UIPackageMgr.createCom('ui://将军远征/组件_远征格子_传送光')!;
    light.sortingOrder = depth.person(this.gy);
    light.visible = !this.isCovered;
    light.setPosition(this.com.x, this.com.y);
    return container.addChild(light);
  }

  private createFigure({ aniUrl, model }: EventRow, container: Component): ExpeditionNPC {
    const figure = new ExpeditionNPC(container, aniUrl);
    figure.setNpcType(Number(model === ExpeditionGridEvent.npc));
    figure.setSoldierVisible(!this.isCovered);
    figure.com.sortingOrder = depth.person(this.gy);
    const { x, y } = figurePosition(this.com);
    figure.com.setPosition(x, y);
    return figure;
  }

  /** Opens the event's dialog or its chest. `MapViewUtil` handles gates and teleporters. */
  showEvent(): void {
    const event = eventRow(this.eventId);
    if (!event) return;
    const { monster, buff, npc, itemBox, hospital, worship, wuguan } = ExpeditionGridEvent;
    const place = [this.gx, this.gy, event] as const;
    const expedition = DI.CtrlMgr.CtrlExpedition!;
    if (event.model === monster) expedition.openDJ(place);
    else if (event.model === buff) expedition.openZLP(place);
    else if (event.model === npc) expedition.openTALK(place);
    else if (event.model === itemBox) this.callOpenBox();
    else if (event.model === hospital || event.model === worship) expedition.openSTorH(place);
    else if (event.model === wuguan) expedition.openBB(place);
  }

  callOpenBox(): void {
    const { gx: x, gy: y, eventId } = this;
    void DI.ModelMgr.ModelExpediton.CmdEpicEventClickReqMsg(
      { x, y },
      { eventRefId: eventId, status: 1, index: 0 },
    );
  }

  destroy(): void {
    Tween.kill(this.cloud);
    this.clear();
    this.preEventRefId = [];
    this.com.visible = false;
    FW.UIPackageMgr.deleteObject(this.com);
  }
}

export function eventRow(eventId: number): EventRow | undefined {
  return DI.Ref.RefMgrepicEventRef.getRef('refId', eventId);
}

function move(picture: Loader, container: Component, { x, y }: Point): void {
  container.addChild(picture);
  picture.setPosition(x, y);
}

/*
 * Lists a tower's floors from top to bottom, over a background that scrolls along, and shows the
 * sweeps and the leaders. A subclass supplies the tower and opens a chosen floor. `init` connects
 * the widgets, then `enter` subscribes to the tower's events, draws what is known and asks for new
 * data. `updateView` sets `floors` and `skyHeight`, from which the scroll positions of both lists
 * are computed, so these must change together.
 */
import { GameLayer } from '#app/base/game-layer';
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { textColor } from '#app/enum/colours';
import type { CmdRankType } from '#app/generated/enums';
import { FW } from '#framework/fw';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { Sweeps } from '../sweeps';
import type { Floor, Tower } from '../tower';
import { showFloor, stateOf } from './show-floor';

/** Number of floors shown above the highest completed one. */
const upSeeFloor = 10;
/**
 * Pixels per floor row. Scrolling is computed from it, so it has to match the row's layout.
 */
const floorHeight = 200;
/** Row above the highest floor, for the tower's roof. */
const sky = { address: 'ui://试炼塔/组件_试练塔_天空', height: 460 };
/** Pixels between the top of the list and the player's next floor. */
const eyeLevel = 340;
/** Number of floors per background tile. The background scrolls more slowly than the floors. */
const floorsPerTile = 5;
/**
 * Pixels per background tile, used only to convert the scroll position.
 */
const tileHeight = 416;

/** Screen of a tower: its floors, the remaining sweeps and the top three players. */
export abstract class TowerPage<Proxy extends AnyProxy> extends GameLayer<Proxy> {
  override readonly closesForOthers = true;

  protected abstract readonly tower: Tower;
  private sweeps!: Sweeps;
  /** Listed floors, from top to bottom. */
  private floors: readonly Floor[] = [];
  /**
   * Pixels taken by the roof's row; 0 while that row isn't listed.
   */
  private skyHeight = 0;

  protected abstract openFloor(floor: Floor): void;

  /** Adds details to a floor's row. */
  protected decorate(_row: Component, _floor: Floor): void {}

  override init(): void {
    const { com, tower } = this;
    this.sweeps = new Sweeps(tower);
    com.tm('文本_名字').text = FW.G_W(tower.name);
    com.tm('lb_tips').text = DI.Ref.RefMgrsystemDescRef.getRef('key', tower.help)?.desc ?? '';
    com.tm('btn_help').setClick(() => com.setSelectedIndex('说明', 1));
    // A click comes after its touch has begun, so the help button can still open the text that
    // this handler hides.
    com.setOn('touchBegin', () => com.setSelectedIndex('说明', 0), this);
    com.tm('btn_add').setClick(this.buySweep, this);
    for (const name of ['btn_rank', 'btn_rank1']) {
      com.tm(name).setClick(() => DI.CtrlMgr.getCtrlRank(ranks => ranks.showLayerRank(tower.rankType)));
    }
    com.tm('按钮_返回').setClick(() => {
      DI.CtrlMgr.CtrlTower!.towerSelect.load();
      this.unload();
    });

    const list = com.tm('list', List);
    // The last function picks a row's component: the sky for the `undefined` entry, the list's
    // default for a floor.
    list.initVirtualList(this, this.showRow, undefined, (_index, floor?: Floor) =>
      floor ? undefined : sky.address,
    );
    list.setOn('scroll', this.moveBackground, this);
    com.tm('listBack', List).initVirtualList(this, (index, tile) => this.showTile(index, tile));
  }

  override enter(): void {
    const { DIEvent } = DI;
    const { events, rankType } = this.tower;
    // Listeners come before the requests below, so that no answer's event is missed.
    this.listen(DIEvent, events.refreshed, this.updateView);
    this.listen(DIEvent, events.counted, this.loadCounts);
    // The event reports any ranking, so those of other towers are skipped.
    this.listen(DIEvent, DIEventType.RANK_UPDATE, (type: CmdRankType) => {
      if (type === rankType) this.showLeaders();
    });
    this.whenDayBegins(this.beginDay);
    // Hides the leaders until their ranking arrives and `showLeaders` selects page 1.
    this.com.setSelectedIndex('排行', 0);
    this.updateView();
    void this.tower.askInfo();
    void this.loadCounts();
  }

  /** Reloads the sweeps, since a purchase on the screen above can raise their limits. */
  override becomeTop(): void {
    void this.loadCounts();
  }

  // ---- Floors

  protected updateView(): void {
    const all = this.tower.getFloors();
    // Floor number of the last victory; 0 if no row matches, as before the first one.
    const reached = all.find(({ refId }) => refId === this.tower.currRefId)?.floor ?? 0;
    const list = this.com.tm('list', List);
    const before = this.floors.length;
    // Needs `getFloors` in ascending order from floor 1. With floor 25 completed, floors 1 to 35
    // are listed; with none, 1 to 11. `slice` makes a copy, so `reverse` leaves the tower's own
    // array as it was.
    this.floors = all.slice(0, Math.max(reached, 1) + upSeeFloor).reverse();
    // The roof belongs above the tower's last floor, so it's added only once that floor is listed.
    const isTopSeen = this.floors.length === all.length;
    this.skyHeight = isTopSeen ? sky.height : 0;
    list.update(isTopSeen ? [undefined, ...this.floors] : this.floors);
    this.com.tm('listBack', List).update2(Math.ceil(this.floors.length / floorsPerTile));
    // New rows on top would shift the view. Keep its position, then scroll up to the player's floor.
    const grown = before ? this.floors.length - before : 0;
    // Going from 35 to 36 floors moves the position down by 200 pixels, which keeps the same rows
    // in view. The first fill has no earlier position to keep.
    if (grown) list.scrollPane.setPosY(list.scrollPane.posY + grown * floorHeight);
    // Height of everything above the next floor. With 35 floors listed, 25 completed and no roof,
    // the 9 rows of floors 35 to 27 lie above floor 26: 1800 pixels. The list then scrolls to 1800
    // - 340 = 1460.
    const above = this.skyHeight + floorHeight * (this.floors.length - reached - 1);
    list.scrollPane.setPosY(above - eyeLevel, true);
    this.showSweeps();
  }

  /**
   * Rows are reused while scrolling, so each call must set everything that depends on the floor,
   * including the clicks. The roof's entry has no floor and none of these widgets.
   */
  private showRow(_index: number, row: Component, floor: Floor | undefined): void {
    if (!floor) return;
    const state = stateOf(floor, this.tower.currRefId);
    showFloor(row, floor, state);
    this.sweeps.showOn(row.tm('btn_sweep', Component));
    for (const name of ['btn_sweep', 'btn_in', 'btn_enter']) {
      row.tm(name).setClick(() => this.openFloor(floor));
    }
    this.decorate(row, floor);
  }

  private showTile(index: number, tile: Component): void {
    const last = Math.ceil(this.floors.length / floorsPerTile) - 1;
    // The lowest floors come last, so only the last tile gets the page 底.
    tile.setSelectedPage('底', index === last);
  }

  private moveBackground(): void {
    const { length } = this.floors;
    // Takes the position as a share of the whole floor list and applies it to the tiles' total
    // height. With 35 floors and no roof, 1460 of 7000 pixels becomes about 607 of 2912.
    const share = this.com.tm('list', List).scrollPane.posY / (this.skyHeight + floorHeight * length);
    const height = tileHeight * Math.ceil(length / floorsPerTile);
    this.com.tm('listBack', List).scrollPane.setPosY(share * height);
  }

  // ---- Sweeps

  private async loadCounts(): Promise<void> {
    // Shows the known counts at once, then again after loading.
    this.showCounts();
    await this.sweeps.load();
    // The screen may have been closed during the wait.
    if (this.isValid) this.showCounts();
  }

  private showCounts(): void {
    this.showSweeps();
    // Each floor's row has a sweep button, so the rows must be redrawn along with the totals.
    this.com.tm('list', List).refreshVirtualList();
  }

  /** Renews the free sweeps. The event also updates an open floor above this screen. */
  private async beginDay(): Promise<void> {
    // The listeners read the tower's counts, so the new ones must be there before the event is
    // sent.
    await this.tower.askInfo();
    DI.DIEvent.dispatchEvent(this.tower.events.counted);
  }

  private showSweeps(): void {
    const { com, sweeps, tower } = this;
    const { sweepsLeft } = tower;
    com.tm('lb_freeTime', Label).setVar('num', sweepsLeft).setVar('max', sweeps.free).flushVars();
    com.setSelectedPage('次数', !!sweepsLeft);
    UIExtendUtil.setText(com.tm('lb_buyTime'), String(sweeps.toBuy), sweeps.toBuy ? '' : textColor.Red);
  }

  private buySweep(): void {
    // Buying is offered only at zero sweeps left. The callback enters this method again, so the
    // count is checked anew.
    if (this.tower.sweepsLeft) DI.showTipFW('还有剩余挑战次数');
    else void this.askOnce(() => this.sweeps.buy('购买一次挑战次数？', () => this.buySweep()));
  }

  // ---- Ranking

  private showLeaders(): void {
    const { com, tower } = this;
    // Without an answer the list is empty. Places without a leader then get the placeholder name
    // and no floor.
    const leaders = DI.ModelMgr.ModelRank.getCmdGetTargetRankInfoRspMsg(tower.rankType)?.rankInfos ?? [];
    com.setSelectedIndex('排行', 1);
    for (const place of [1, 2, 3]) {
      const leader = leaders[place - 1];
      com.tm(`lb_name${place}`).text = leader?.info?.name ?? FW.G_W('虚位以待');
      com.tm(`lb_rank${place}`).text = leader ? `第${leader.playerScore}层` : '';
    }
  }
}

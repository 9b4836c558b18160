/*
 * Shows the draggable war map with its city tiles, the player's armies and the time left. `init`
 * builds the land and queues the cities, and `update` turns the queue into tiles over several
 * frames. `enter` subscribes to the model and then requests its data; from there, change events
 * redraw cities and armies, and a timer refreshes whatever depends on the clock. City data and
 * tiles can come in either order, so both `showCities` and `update` apply the data.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { CityInfoType } from '#app/enum/city-info';
import { NormalInfoType } from '#app/enum/help-text';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge } from '#app/game/red-dot/show-badge';
import { CmdCityStatus } from '#app/generated/enums';
import type { CmdCity } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { cullChildren } from '#platform/ui/culling';
import { showArmy } from './army-tile';
import { baseType, CityTile, loadPlaces } from './city-tile';
import { LandDrag } from './land-drag';
import { WarLog } from './war-log';

/** Map of the war, with all cities and the player's three armies. */
export class CaptureCityMain extends GameLayerProxy {
  override getUIClass = () => LayerCaptureCityMain;
  override getUrl = () => 'ui://攻城掠地2/组件_攻城掠地2_地图';
  override getSortOrder = () => LayerOrder.OneLevel;
}

/** Pixels by which drawings of cities extend beyond their components. */
const overhang = 230;
/** Position of the player's base on the display when the map opens. */
const homeOnDisplay = { x: 310, y: 640 };
/** Number of cities created per frame. All at once would block the frame. */
const citiesAFrame = 4;

const { RDCaptureCityBattlePass, RDCaptureCityBattlePassTaskDay, RDCaptureCityBattlePassTaskWeek } =
  RedDotType;

class LayerCaptureCityMain extends GameLayer<CaptureCityMain> {
  override readonly tables = ['cityRef', 'cityTypeRef', 'cityConfigRef'] as const;
  override readonly closesForOthers = true;

  /** Tiles by city id. */
  private readonly tiles = new Map<number, CityTile>();
  /** Cities that are not created yet. */
  private pendingCities: RefRow<'cityRef'>[] = [];
  /**
   * Set by `buildMap` during `init`, before the listeners that can move the map are added.
   */
  private drag!: LandDrag;
  /**
   * Lets the map jump to the base once. Without it, each change to a city would pull the map away
   * from where the player dragged it.
   */
  private isCentred = false;

  override async initAsync(): Promise<void> {
    // The two loads run side by side, and a failure of either one rejects the whole.
    await Promise.all([super.initAsync(), loadPlaces()]);
  }

  override init(): void {
    const { com } = this;
    this.buildMap();
    new WarLog(com);
    // The button's position follows the order of `cityFormationType`, the same order in which
    // `showArmies` fills these tiles.
    for (const [at, type] of DI.ModelMgr.ModelCaptureCity.cityFormationType.entries()) {
      com.tm2(`com_group${at + 1}`).setClick(() => this.lineUp(type));
    }
    const { CtrlCaptureCity, CtrlNormal } = DI.CtrlMgr;
    com.tm('btn_store').setClick(() => CtrlCaptureCity!.openLayerCaptureCityStore());
    com.tm('btn_rank').setClick(() => CtrlCaptureCity!.openLayerCaptureCityRank());
    com.tm('btn_map').setClick(() => CtrlCaptureCity!.openLayerCaptureCityMap());
    com.tm('btn_battlePass').setClick(() => CtrlCaptureCity!.openLayerCaptureCityBattlePass());
    com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.gongchengluedi));
  }

  override enter(): void {
    const { ModelCaptureCity } = DI.ModelMgr;
    ModelCaptureCity.addEventListen();
    // Pairs with `addEventListen` above, so the model doesn't keep listening after the layer has
    // closed.
    this.onClose(() => ModelCaptureCity.removeEventListen());
    // Redraws the cities but not the armies. Their tiles also read the city's status, and catch up
    // on a later tick.
    this.listen(ModelCaptureCity, CityInfoType.cityInfoChange, this.showCities);
    this.listen(ModelCaptureCity, CityInfoType.formationInfoChange, this.takeArmies);
    this.listen(DI.Net, 'reconnectOK', this.unload);
    showBadge(
      this,
      this.com.tm('btn_battlePass'),
      RDCaptureCityBattlePass,
      RDCaptureCityBattlePassTaskDay,
      RDCaptureCityBattlePassTaskWeek,
    );
    this.toolSet.addTimer(1000, this.tick, this);
    this.whenDayBegins(this.load);
    // Comes after the listeners, so that events raised by the answer find them in place.
    void this.load();
  }

  override release(): void {
    // Deletes the tiles that `update` created. Cities still in the queue have no component yet.
    for (const { com } of this.tiles.values()) FW.UIPackageMgr.deleteObject(com);
    this.tiles.clear();
  }

  private async load(): Promise<void> {
    await DI.ModelMgr.ModelCaptureCity.requestCaptureCityInfo();
    // Draws the time at once instead of waiting up to a second for the timer.
    if (this.isValid) this.tick();
  }

  // ---- Map

  private buildMap(): void {
    const { com } = this;
    const [land, root] = [com.tm('img_map', Component), com.tm('root', Component)];
    // A copy, because `update` removes rows from this array while the table must keep its own.
    this.pendingCities = [...DI.Ref.RefMgrcityRef.getRefAll()];
    cullChildren(land);
    // The margin keeps a city visible while its component is just outside the view but its drawing
    // still reaches in.
    cullChildren(root, overhang);
    this.drag = new LandDrag(com, com.tm('btn_move'), [land, root]);
  }

  override update(): void {
    const { ModelCaptureCity } = DI.ModelMgr;
    // `splice` takes rows off the queue as it returns them. Ten cities take three frames, with 4,
    // 4 and 2 tiles, and later frames find the queue empty.
    for (const row of this.pendingCities.splice(0, citiesAFrame)) {
      const tile = new CityTile(row, openCity);
      this.com.tm('root', Component).addChild(tile.com);
      this.tiles.set(row.refId, tile);
      // Data that arrived before this tile existed was skipped by `showCities`, so it is applied
      // here.
      const city = ModelCaptureCity.getCityInfoById(row.refId);
      if (city) tile.show(city);
    }
  }

  private showCities(): void {
    const { cityInfo = [] } = DI.ModelMgr.ModelCaptureCity;
    // Cities whose tiles are still in the queue are passed over, and `update` shows them later.
    for (const city of cityInfo) this.tiles.get(city.refId)?.show(city);
    // Waits for city data before centring, so that an early event with an empty list doesn't use
    // up the single move.
    if (cityInfo.length && !this.isCentred) this.moveToMainCity();
  }

  /** Moves the map to the base of the player's camp. */
  private moveToMainCity(): void {
    this.isCentred = true;
    const { camp } = DI.ModelMgr.ModelCaptureCity;
    const home = DI.Ref.RefMgrcityRef.getTlRef('camp', camp).find(({ type }) => type === baseType);
    // The offset brings the base to the chosen point: a base at 1000, 2000 moves the map to -690,
    // -1360.
    if (home) this.drag.moveTo(homeOnDisplay.x - home.pos.x, homeOnDisplay.y - home.pos.y);
  }

  // ---- The player's armies

  private takeArmies(): void {
    this.showArmies();
    this.showCities();
  }

  /** The server can list the armies in another order. */
  private showArmies(): void {
    const { ModelCaptureCity } = DI.ModelMgr;
    for (const [at, type] of ModelCaptureCity.cityFormationType.entries()) {
      // Looks up each army by its type, so every button keeps its own army. A missing army leaves
      // its tile as it was.
      const army = ModelCaptureCity.getFormationInfoByType(type);
      if (army) showArmy(this.com.tm2(`com_group${at + 1}`), at + 1, army);
    }
  }

  private async lineUp(refId: number): Promise<void> {
    // The formations are requested before the dialog opens, and it stays closed if the player has
    // left the map meanwhile.
    await DI.ModelMgr.ModelCaptureCity.requestCityFormation();
    if (this.isValid) DI.CtrlMgr.CtrlHero.heroFormation.load({ refId, lockType: false });
  }

  // ---- Time

  private tick(): void {
    const { endTime } = DI.ModelMgr.ModelCaptureCity;
    // An `endTime` of 0 gives a negative result and so the text for a war in preparation.
    const left = endTime - TimeUtil.now() / 1000;
    this.com.tm('text_countdownDesc').text =
      left > 0
        ? `${FW.G_W('攻城战结束[color=#00FF00]倒计时:')}${TimeUtil.timeSec2HMSStr22(left)}[/color]`
        : FW.G_W('攻城战准备中');
    // Without an end time there is no war to follow, so the redraw of armies and cities is left
    // out.
    if (!endTime) return;
    this.showArmies();
    for (const tile of this.tiles.values()) tile.showState();
  }
}

function openCity({ refId, status, camp }: CmdCity): void {
  const { CtrlCaptureCity } = DI.CtrlMgr;
  // Battle is checked before the camp, so a besieged city opens the battle layer whoever owns it.
  if (status === CmdCityStatus.Battle) CtrlCaptureCity!.openLayerCaptureCityBattle(refId);
  else if (camp === DI.ModelMgr.ModelCaptureCity.camp) CtrlCaptureCity!.openLayerCaptureCityMyCity(refId);
  else CtrlCaptureCity!.openLayerCaptureCityOtherCity(refId);
}

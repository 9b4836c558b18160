/*
 * Builds the city in steps and keeps it as one shared instance, which the scene loads on entry and
 * unloads on closing. The order of the steps matters: the roots come first, then the map and
 * battle systems, which later load into the same root. The bars open while the map may still be
 * drawing, and the city counts as entered only once the drawing and the UI manager's work are
 * over.
 */
import { DI } from '#app/controller/di';
import { ECSMainCityAutoBattleSystem } from '#app/game/stage/march/ecs-main-city-auto-battle-system';
import { type ECSSystem, ECSSystemStateEnum } from '#framework/ecs/ecs-system';
import { GameBaseECS } from '#framework/ecs/game-base-ecs';
import { FW } from '#framework/fw';
import { UIMgr } from '#framework/ui/ui-mgr';
import { Component } from '#platform/ui/component';
import { editionPackage } from './city-url';
import { ECSMainCityMapSystem } from './ecs-main-city-map-system';

/** ECS world of the city. Loads the map and its systems, then the bars. */
export class MainCityEcs extends GameBaseECS {
  static readonly mapWidth = 3500;
  static readonly mapHeight = 2000;

  private static current: MainCityEcs | undefined;

  /** Resolves when the city is drawn. Meanwhile the bars open. */
  private cityDrawn: Promise<void> | undefined;

  static get instance(): MainCityEcs {
    MainCityEcs.current ??= new MainCityEcs();
    return MainCityEcs.current;
  }

  override getTlInitView() {
    return [
      this.initCom,
      this.loadMainCityMapSystem,
      this.loadMainCityAutoBattleSystem,
      this.enterMap,
      this.enterAutoBattle,
      this.enterMainCityUI,
      this.autoPanel,
    ];
  }

  getMapEcs(): ECSMainCityMapSystem | undefined {
    return this._ecs.systemMgr.get(ECSMainCityMapSystem);
  }

  // ---- Loading steps

  private initCom(): void {
    this.createRoot(1);
    this.rootCom = this.createRoot(2);
  }

  private loadMainCityMapSystem(): Promise<void> {
    return this.addSystem(new ECSMainCityMapSystem());
  }

  private loadMainCityAutoBattleSystem(): Promise<void> {
    return this.addSystem(new ECSMainCityAutoBattleSystem());
  }

  /**
   * Comparing with >= also accepts states beyond loaded, so the wait still ends if the system has
   * moved on between two checks.
   */
  private async addSystem(system: ECSSystem): Promise<void> {
    this._ecs.systemMgr.add(system);
    await this._task.waitUntil(() => system.state >= ECSSystemStateEnum.loaded);
  }

  /**
   * Stores the promise instead of returning it, so that this step doesn't wait for the drawing;
   * enterMainCityUI awaits it later. Without a map system it is undefined, and that await passes
   * at once.
   */
  private enterMap(): void {
    if (this.rootCom) this.cityDrawn = this.getMapEcs()?.loadMap(this.rootCom);
  }

  private enterAutoBattle(): void {
    if (this.rootCom) this._ecs.systemMgr.get(ECSMainCityAutoBattleSystem)?.loadMap(this.rootCom);
  }

  private async enterMainCityUI(): Promise<void> {
    const edition = editionPackage();
    if (edition) await FW.UIPackageMgr.loadByPkgNameAsync(edition);
    DI.CtrlMgr.CtrlGuide.isEnable = true;
    DI.CtrlMgr.CtrlMainUI.loadMainCityUI();
    // The loading page closes when everything is ready.
    await this.cityDrawn;
    await this._task.waitUntil(() => !UIMgr.instance.isWorking());
    DI.CtrlMgr.CtrlMainCity.isEnterMainCity = true;
    DI.CtrlMgr.CtrlAudio.playMainCityBgm();
  }

  /** Shows messages that have arrived during loading, once no guide or loading mask is active. */
  private async autoPanel(): Promise<void> {
    const { CtrlGuide, CtrlLoading } = DI.CtrlMgr;
    // True while the guide is enabled, debugGuide is set and updates haven't started. With
    // debugGuide off, only the loading mask delays the messages.
    const isGuideAboutToStart = () => !CtrlGuide.isStartUpdate && CtrlGuide.isEnable && CtrlGuide.debugGuide;
    await this._task.waitUntil(() => !CtrlLoading.isLoading() && !isGuideAboutToStart());
    DI.ModelMgr.ModelTip.firstHandleCache();
  }

  private createRoot(order: number): Component {
    const root = new Component();
    root.setSize(MainCityEcs.mapWidth, MainCityEcs.mapHeight);
    root.sortingOrder = order;
    this.stageCom?.addChild(root);
    return root;
  }
}

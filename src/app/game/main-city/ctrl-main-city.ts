import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { MainCityUiType } from '#app/enum/main-city-ui-type';
import { EngineMain } from '#engine/engine-main';
import { FW } from '#framework/fw';
import { UIMgr } from '#framework/ui/ui-mgr';
import { UIOrder } from '#framework/ui/ui-order';
import type { Component } from '#platform/ui/component';
import { root } from '#platform/ui/ui-root';
import { MainCity } from './main-city';
import { MainCityEcs } from './main-city-ecs';

/** The small games that a build can begin with, by the names in its version record. */
const firstGames: Readonly<Record<string, number | undefined>> = {
  all: 1,
  shootGame1: 1,
  shootGame2: 2,
  shootGame3: 3,
};

const gameGetters = ['getCtrlZombieGame', 'getCtrlDefendZombie', 'getCtrlGunMaster'] as const;

/** Leads the player into the city, and knows which of its views is in front. */
export class CtrlMainCity extends CtrlBehavior {
  declare static readonly instance: CtrlMainCity;

  static readonly passFirstMiniKey = 'passFirstMiniGame';
  static readonly passFirstMiniKey2 = 'passFirstMini';

  readonly mainCity = this.createUI(MainCity);
  /** From when the city and its bars can be seen. */
  isEnterMainCity = false;
  /** While mist lies over the march. The player stays there until it has parted. */
  isLandChanging = false;

  private frontView = MainCityUiType.City;
  private transformationView: Component | undefined;

  get mainCityEcs(): MainCityEcs {
    return MainCityEcs.instance;
  }

  /** The view in front. Whoever sets it tells `MAINCITY_TYPE_CHANGE`. */
  get mianCityUiType(): MainCityUiType {
    return this.frontView;
  }

  set mianCityUiType(type: MainCityUiType) {
    this.frontView = type;
    DI.DIEvent.dispatchEvent(DIEventType.MAINCITY_TYPE_CHANGE, type);
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.isEnterMainCity = false;
    this.closeTransformationView();
  }

  // ---- The way into the city

  /**
   * Leads a player who has just logged in into the city, or first into a small game where the build begins with one.
   *
   * @param force - plays that game again, whatever speaks against it
   */
  async try2EnterGame(force = false): Promise<void> {
    const { versionData, vestCode } = DI.ModelMgr.ModelPublicData;
    const game = firstGames[versionData.getMiniGameType()];
    if (force) {
      if (game) await this.requestMiniGameState(game, true);
    } else if (game && vestCode && !this.isPassFirstMiniFlag()) {
      await this.requestMiniGameState(game);
    } else {
      await this.try2MainCity();
    }
  }

  requestMiniGameState(game: number, force = false): Promise<void> {
    const isPassed = !DI.ModelMgr.ModelPublicData.miniGameType || this.isPassFirstMiniFlag2();
    return this.requestMiniGameState_(game, isPassed, force);
  }

  async requestMiniGameState_(game: number, isPassed: boolean, force = false): Promise<void> {
    DI.ModelMgr.ModelLogin.isPassMiniGame = isPassed;
    if (isPassed && !force) {
      await this.try2MainCity();
      return;
    }
    const controller = await this.loadMiniGame(game);
    if (controller) controller.enterBattle({ showLoadingView: false });
    else if (!force) await this.try2MainCity();
  }

  /** Gives nothing when it can't be loaded, of which the player is told. */
  loadMiniGame(game: number) {
    return DI.CtrlMgr[gameGetters[game - 1]]();
  }

  async try2MainCity(): Promise<true> {
    this.isEnterMainCity = false;
    DI.ModelMgr.ModelLogin.isPassMiniGame = true;
    UIMgr.instance.unLoadAll();
    this.mainCity.load();
    return true;
  }

  // ---- Whether the player has the small game behind him. Another version of the build plays it again.

  setPassFirstMiniFlag(): void {
    EngineMain.saveLocalStorage(CtrlMainCity.passFirstMiniKey, this.getPassFirstMiniGameKey());
  }

  isPassFirstMiniFlag(): boolean {
    return EngineMain.readLocalStorage(CtrlMainCity.passFirstMiniKey) === this.getPassFirstMiniGameKey();
  }

  getPassFirstMiniGameKey(): string {
    return markOf(CtrlMainCity.passFirstMiniKey);
  }

  /** Set when the player has won it. */
  setPassFirstMiniFlag2(): void {
    EngineMain.saveLocalStorage(CtrlMainCity.passFirstMiniKey2, this.getPassFirstMiniGameKey2());
  }

  isPassFirstMiniFlag2(): boolean {
    return EngineMain.readLocalStorage(CtrlMainCity.passFirstMiniKey2) === this.getPassFirstMiniGameKey2();
  }

  getPassFirstMiniGameKey2(): string {
    return markOf(CtrlMainCity.passFirstMiniKey2);
  }

  // ---- What opens before the first view

  /** Covers the display. With `play` set it opens at once, and goes. */
  async showTransformationView(play: boolean): Promise<void> {
    if (this.transformationView) return;
    const view = await FW.UIPackageMgr.createComAsync('ui://主界面/组件_主界面_转场', 'pool');
    if (!view) return;
    this.transformationView = view;
    view.sortingOrder = UIOrder.LoadingView;
    view.toFullCenterParent(root);
    if (play) this.playTransformationView();
  }

  playTransformationView(): void {
    this.transformationView?.tmt('t0').play({ onEnd: () => this.closeTransformationView() });
  }

  closeTransformationView(): void {
    // Its gate is open now. The next one begins closed.
    if (this.transformationView) FW.UIPackageMgr.deleteObject(this.transformationView, 'destroy');
    this.transformationView = undefined;
  }
}

function markOf(key: string): string {
  const { miniGameType, versionData } = DI.ModelMgr.ModelPublicData;
  return miniGameType ? key + versionData.version : key;
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlMainCity: CtrlMainCity;
  }
}

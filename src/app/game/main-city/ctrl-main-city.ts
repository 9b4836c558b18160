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

/** Small games that a build can begin with, by their names in the version data. */
const firstGames: Readonly<Record<string, number | undefined>> = {
  all: 1,
  shootGame1: 1,
  shootGame2: 2,
  shootGame3: 3,
};

const gameGetters = ['getCtrlZombieGame', 'getCtrlDefendZombie', 'getCtrlGunMaster'] as const;

/** Opens the city after login, and knows which view of the home screen is in front. */
export class CtrlMainCity extends CtrlBehavior {
  declare static readonly instance: CtrlMainCity;

  static readonly passFirstMiniKey = 'passFirstMiniGame';
  static readonly passFirstMiniKey2 = 'passFirstMini';

  readonly mainCity = this.createUI(MainCity);
  /** Whether the city and its bars are visible. */
  isEnterMainCity = false;
  /** Whether mist covers the march. The player can't return to the city then. */
  isLandChanging = false;

  private frontView = MainCityUiType.City;
  private transformationView: Component | undefined;

  get mainCityEcs(): MainCityEcs {
    return MainCityEcs.instance;
  }

  /** The view in front. Setting it dispatches `MAINCITY_TYPE_CHANGE`. */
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

  // ---- Entering the city

  /**
   * Opens the city after login, or a small game first if the build begins with one.
   *
   * @param force - plays the small game even if it was finished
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

  /** Shows a tip and resolves to `undefined` if the game can't be loaded. */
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

  // ---- Progress of the small game. A new version of the build resets it.

  setPassFirstMiniFlag(): void {
    EngineMain.saveLocalStorage(CtrlMainCity.passFirstMiniKey, this.getPassFirstMiniGameKey());
  }

  isPassFirstMiniFlag(): boolean {
    return EngineMain.readLocalStorage(CtrlMainCity.passFirstMiniKey) === this.getPassFirstMiniGameKey();
  }

  getPassFirstMiniGameKey(): string {
    return markOf(CtrlMainCity.passFirstMiniKey);
  }

  /** Called when the player has won the game. */
  setPassFirstMiniFlag2(): void {
    EngineMain.saveLocalStorage(CtrlMainCity.passFirstMiniKey2, this.getPassFirstMiniGameKey2());
  }

  isPassFirstMiniFlag2(): boolean {
    return EngineMain.readLocalStorage(CtrlMainCity.passFirstMiniKey2) === this.getPassFirstMiniGameKey2();
  }

  getPassFirstMiniGameKey2(): string {
    return markOf(CtrlMainCity.passFirstMiniKey2);
  }

  // ---- Opening transition

  /** Covers the screen with a gate. With `play`, opens it at once. */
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
    // The gate is open, so it can't be used again.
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

import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { ServerGroupType } from '#app/enum/server-group';
import { enterContest } from '#app/game/contest/enter-contest';
import { CaptureCityBattle } from './city/capture-city-battle';
import { CaptureCityMyCity } from './city/capture-city-my-city';
import { CaptureCityMyCityCheck } from './city/capture-city-my-city-check';
import { CaptureCityOtherCity } from './city/capture-city-other-city';
import { CaptureCityMain } from './map/capture-city-main';
import { CaptureCityMap } from './map/capture-city-map';
import { CaptureCityAttack } from './march/capture-city-attack';
import { CaptureCityUseItem } from './march/capture-city-use-item';
import { CaptureCityBattlePass } from './pass/capture-city-battle-pass';
import { CaptureCityBattlePassBuy } from './pass/capture-city-battle-pass-buy';
import { CaptureCityBattlePassBuyLv } from './pass/capture-city-battle-pass-buy-lv';
import { CaptureCityRank } from './ranks/capture-city-rank';
import { CaptureCityStore } from './ranks/capture-city-store';

/** City war (攻城掠地): camps of several servers march, besiege cities and build walls on one large map. */
export class CtrlCaptureCity extends CtrlBehavior {
  declare static readonly instance: CtrlCaptureCity;

  /** Opens once the player has been admitted to the war. */
  readonly captureCityMain = this.createUI(CaptureCityMain);
  private readonly map = this.createUI(CaptureCityMap);
  private readonly attack = this.createUI(CaptureCityAttack);
  private readonly battle = this.createUI(CaptureCityBattle);
  private readonly myCity = this.createUI(CaptureCityMyCity);
  private readonly myCityCheck = this.createUI(CaptureCityMyCityCheck);
  private readonly otherCity = this.createUI(CaptureCityOtherCity);
  private readonly rank = this.createUI(CaptureCityRank);
  private readonly store = this.createUI(CaptureCityStore);
  private readonly battlePass = this.createUI(CaptureCityBattlePass);
  private readonly battlePassBuy = this.createUI(CaptureCityBattlePassBuy);
  private readonly battlePassBuyLv = this.createUI(CaptureCityBattlePassBuyLv);
  private readonly useItem = this.createUI(CaptureCityUseItem);

  /** Opens the war, and returns whether that worked. If not, the player is told why. */
  async openLayerCaptureCityMain(): Promise<boolean> {
    return this.captureCityMain.isLoad || enterContest(eCARD_FUNCTION_TYPE.gongchengluedi);
  }

  openLayerCaptureCityMap(): void {
    this.map.load();
  }

  // ---- A city, by its `refId`

  /** Opens the choice of the army that marches there. Returns whether the player has set up any army. */
  openLayerCaptureCityAttack(city: number): boolean {
    const armies = DI.ModelMgr.ModelCaptureCity.getBattleFormationInfo();
    const isReady = armies.some(({ monsters }) => monsters.length);
    if (isReady) this.attack.load(city);
    else DI.showTipFW('请先前往布阵');
    return isReady;
  }

  openLayerCaptureCityBattle(city: number): void {
    this.battle.load(city);
  }

  openLayerCaptureCityMyCity(city: number): void {
    this.myCity.load(city);
  }

  openLayerCaptureCityMyCityCheck(city: number): void {
    this.myCityCheck.load(city);
  }

  openLayerCaptureCityOtherCity(city: number): void {
    this.otherCity.load(city);
  }

  // ---- Rankings, shop and pass

  /** @param showsRewards - whether to begin with the rewards */
  openLayerCaptureCityRank(showsRewards?: unknown): void {
    this.rank.load(!!showsRewards);
  }

  openLayerCaptureCityStore(): void {
    this.store.load();
  }

  openLayerCaptureCityBattlePass(): void {
    this.battlePass.load();
  }

  openLayerCaptureCityBattlePassBuy(): void {
    this.battlePassBuy.load();
  }

  openLayerCaptureCityBattlePassBuyLv(): void {
    this.battlePassBuyLv.load();
  }

  /** Opens the goods that reset an army's pride or heal it. `army` is a `FormationType`. */
  openLayerCaptureCityUseItem(army: number): void {
    this.useItem.load(army);
  }

  /** Connects to a group of servers, and then calls back. */
  callLogin(callback: () => void, group: ServerGroupType): void {
    void DI.ModelMgr.ModelServer.checkAcross(callback, group);
  }
}

DI.CtrlMgr.initCtrl(CtrlCaptureCity);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlCaptureCity: CtrlCaptureCity;
  }
}

import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { enumBattleType } from '#app/enum/battle-type';
import { EngineMain } from '#engine/engine-main';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import type { BattleEnterParam } from '../battle-enter-param';
import { modeOf, sameBattleTypes } from '../battle-modes';
import { fightTypeOf } from '../fight-type';
import { BattleECS } from '../replay/battle-ecs';
import { loadBattleNeeds } from '../replay/battle-needs';

/** Battle screen. */
export class SceneBattleNew extends GameLayerProxy<BattleEnterParam> {
  override getUIClass = () => PanelSceneBattleNew;
  override getUrl = () => 'ui://战斗/组件_战斗播放器';
  override getSortOrder = () => LayerOrder.Combat;
  override getHasBackground = () => true;
}

/** Milliseconds to wait for the battle to load before the screen opens anyway. */
const openTimeout = 4000;

class PanelSceneBattleNew extends GameLayer<SceneBattleNew> {
  override openEffectName = 'none';

  private _initParams: BattleEnterParam | undefined;
  private _battleEcs: BattleECS | undefined;

  override isAsyncRes(): boolean {
    return false;
  }

  override async preloadRefs(): Promise<void> {
    await Promise.all([loadBattleNeeds(), DI.ModelMgr.ModelPlayer.loadTitleEffect()]);
  }

  override init(): void {
    this.listen(DI.DIEvent, DIEventType.OPEN_FIRST_LAYER, this.openFirstLayer);
    this.listen(DI.DIEvent, DIEventType.SERVER_CLOSE, this.unLoadBattle);
    this.listen(DI.DIEvent, DIEventType.PLAYER_END, this.battlePlayEnd);
  }

  /** Keeps the previous screen open until the battle is ready. */
  override async enterAsync(battle: BattleEnterParam): Promise<void> {
    await this.resetView(battle);
    const canOpen = (): boolean => !this.proxy.isLoad || !this._battleEcs || this._battleEcs.canOpen;
    await FW.Task.waitUntil(canOpen, undefined, 0, openTimeout);
  }

  /** Shows another battle. The previous one continues in the background, as do the following ones of its type. */
  override onReload(battle: BattleEnterParam): void {
    this.hideNext();
    void this.resetView(battle);
  }

  private async resetView(battle: BattleEnterParam): Promise<void> {
    // The player has left while the screen was loading.
    if (!this.proxy.isLoad) return;
    if (battle.autoHide) {
      this.unLoadBattle();
      return;
    }
    this._initParams = battle;
    DI.CtrlMgr.CtrlAudio.playBattleBgm();
    this._battleEcs?.destroy();
    modeOf(fightTypeOf(battle)).setIsShown?.(true);
    const shown = new BattleECS();
    this._battleEcs = shown;
    await shown.initWrap(this.com.tm('container', Component), battle);
    // The player may have left or opened another battle meanwhile.
    if (!this.isEnter || this._battleEcs !== shown) return;
    DI.CtrlMgr.CtrlBattle.battleMgr.curShowBattleType = fightTypeOf(battle);
    DI.DIEvent.dispatchEvent(DIEventType.BATTLE_IN);
  }

  private battlePlayEnd(fightType: enumBattleType): void {
    const { battleMgr } = DI.CtrlMgr.CtrlBattle;
    const shown = battleMgr.curShowBattleType;
    if (!this._initParams || shown === undefined) return;
    if (sameBattleTypes(shown).has(fightType)) battleMgr.reqBattleEnd(this._initParams);
  }

  /** Called when the player opens another feature. Battles of this type run in the background from now on. */
  private openFirstLayer(): void {
    this.hideNext();
    this.unLoadBattle();
  }

  private hideNext(): void {
    if (this._initParams) modeOf(fightTypeOf(this._initParams)).setIsShown?.(false);
  }

  private unLoadBattle(): void {
    DI.CtrlMgr.CtrlBattle.closeBattle();
  }

  override exit(): void {
    const { CtrlAudio, CtrlBattle } = DI.CtrlMgr;
    CtrlAudio.stopAllEffect();
    CtrlAudio.stopAllSay();
    CtrlAudio.playMainWorldBgm();
    CtrlBattle.battleMgr.curShowBattleType = undefined;
    DI.DIEvent.dispatchEvent(DIEventType.BATTLE_OUT);
  }

  override release(): void {
    this._battleEcs?.destroy();
    this._battleEcs = undefined;
    this._initParams = undefined;
    EngineMain.triggerGC();
  }
}

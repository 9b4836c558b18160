/*
 * Lists the horse that a hero rides together with those that have no rider, and lets the player
 * mount or dismount one. The parameters on the proxy name the hero and the caller to notify. A
 * choice sends a request, and success first notifies the caller and then closes the popup, while a
 * failure leaves it open.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { powerGain, showPowerGain } from '#app/game/hero/gear/gear-gain';
import type { CmdBattleHorseVO } from '#app/generated/messages';
import type { Callback } from '#framework/callback';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { fillHorseRow } from './horse-choice';

export interface BattleHorseReplaceParams {
  /** Id of the hero who needs a horse. */
  _selectMonsterUniqueId: Int64;
  /** `_callback` isn't called if this object is `destroyed`. */
  _callbackCaller?: { destroyed?: boolean };
  /** Called after the hero has changed or lost the horse. */
  // biome-ignore lint/suspicious/noExplicitAny: called on the caller, whatever that is
  _callback: Callback<any>;
}

/** Popup to choose a hero's horse, or to take it away. */
export class BattleHorseReplace extends GameLayerProxy {
  battleHorseReplaceParam: BattleHorseReplaceParams | undefined;

  override getUIClass = () => LayerBattleHorseReplace;
  override getUrl = () => 'ui://战马系统/组件_战马_战马替换';
}

class LayerBattleHorseReplace extends GameLayer<BattleHorseReplace> {
  override init(): void {
    const { com } = this;
    const ridden = DI.ModelMgr.ModelBattleHorse.getHeroBattleHorse(this.heroId);
    // Horses ridden by other heroes are left out. The hero's own horse fails this filter too, so
    // it is put in front separately and doesn't appear twice.
    const horses = DI.ModelMgr.ModelBattleHorse.getAllBattleHorse().filter(horse => !horse.monsterUniqueId);
    com.tm('list', List).initVirtualList(this, this.showHorse);
    com.tm('list', List).update(ridden ? [ridden, ...horses] : horses);
    com.setSelectedPage('有无', !!ridden || horses.length > 0);
    com.tm('按钮_驯养').setClick(() => {
      this.unload();
      DI.CtrlMgr.CtrlBattleHorse.BattleHorseCardPool.load();
    });
  }

  override release(): void {
    this.proxy.battleHorseReplaceParam = undefined;
  }

  private get heroId(): Int64 {
    // The fallback covers the time after `release`, when the parameters are gone.
    return this.proxy.battleHorseReplaceParam?._selectMonsterUniqueId ?? 0;
  }

  private showHorse(_index: number, row: Component, horse: CmdBattleHorseVO): void {
    const hero = DI.CacheMgr.getCmdMonsterVO(this.heroId)!;
    const { uniqueId, monsterUniqueId } = horse;
    // Decides the row's state: the ridden horse shows no gain, the others show the change of the
    // hero's power if this horse were used instead.
    const isRidden = monsterUniqueId === this.heroId;
    fillHorseRow(row, horse, this.proxy);
    row.setSelectedPage('状态', isRidden ? '骑乘中' : '可骑乘');
    showPowerGain(row.tm('lb_gain'), isRidden ? 0 : powerGain(hero, { battleHorseUniqueId: uniqueId }));
    row.tm('按钮_选择').setClick(() => this.ride(horse, true));
    row.tm('按钮_卸下').setClick(() => this.ride(horse, false));
  }

  private async ride({ uniqueId }: CmdBattleHorseVO, battle: boolean): Promise<void> {
    // Read before the request, because `release` clears the parameters. If the popup is closed
    // while the request is pending, the caller can still be notified.
    const { _callback: callback, _callbackCaller: caller } = this.proxy.battleHorseReplaceParam ?? {};
    const { ModelBattleHorse } = DI.ModelMgr;
    const change = async () => {
      const isDone = await ModelBattleHorse.requestCmdBattleHorseBattleReqMsg(uniqueId, this.heroId, battle);
      // The callback may be a plain method, so it is called on its caller. A caller destroyed in
      // the meantime is skipped.
      if (isDone && !caller?.destroyed) callback?.call(caller);
      return isDone;
    };
    if (await this.askOnce(change)) this.unload();
  }
}

/*
 * Shows one horse in detail, either from a record the caller already has or from one requested by
 * player and horse id. The record is settled in the asynchronous step, before init draws it.
 * Without a record init draws nothing and enter closes the popup. The lock toggle sends its new
 * state to the server and goes back if that fails.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdBattleHorseVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { Toggle } from '#platform/ui/toggle';
import { emptySlot } from './stable/horse-info';
import { showLargeHorse } from './widgets/show-horse';
import { showHorseAttributes } from './widgets/show-horse-attributes';
import { showSkills } from './widgets/show-skills';

/** A horse of the player, or one of any player by its id. */
export type BattleHorseInfoParams =
  { refId: number; state: string; vo: CmdBattleHorseVO } | { playerId: Int64; uniqueId: Int64 };

/** Popup with a horse's attributes and skills. */
export class BattleHorseInfo extends GameLayerProxy<BattleHorseInfoParams> {
  override getUIClass = () => LayerBattleHorseInfo;
  override getUrl = () => 'ui://战马系统/组件_战马_战马详情';
}

class LayerBattleHorseInfo extends GameLayer<BattleHorseInfo> {
  /**
   * Undefined when the request brought no horse; init and enter both check for this.
   */
  private horse: CmdBattleHorseVO | undefined;

  override async initAsync(params: BattleHorseInfoParams): Promise<void> {
    await super.initAsync(params);
    const { ModelBattleHorse } = DI.ModelMgr;
    // The two shapes of the parameters are told apart by the presence of "vo". Only the other
    // shape costs a request.
    this.horse =
      'vo' in params
        ? params.vo
        : await ModelBattleHorse.requestCmdBattleHorseInfoReqMsg(params.playerId, params.uniqueId);
  }

  override init(params: BattleHorseInfoParams): void {
    const { com, horse } = this;
    if (!horse) return;
    const { refId } = horse;
    const { att, tlBattleHorseSkillInfo } = DI.ModelMgr.ModelBattleHorse.getBattleHorseInfo(refId, horse);
    // Empty slots are dropped, so the list has only skills the horse has learnt.
    const learnt = tlBattleHorseSkillInfo.filter(({ cmd }) => cmd.refId !== emptySlot);
    // Only a caller with the record at hand gets the page for the player's own horse; a horse
    // looked up by id is shown as someone else's.
    com.setSelectedPage('自己', 'vo' in params);
    showLargeHorse(com.tm('组件_战马形象', Component), horse);
    showHorseAttributes(com.tm('战马属性列表', List), att);
    showSkills(com.tm('战马技能列表', List), learnt, { horse, owner: this.proxy });
    // The state is set before the listener is attached, so showing the current lock can't send a
    // request.
    com.tm('开关_锁定', Toggle).selected = horse.lock;
    com.tm('开关_锁定').setOn('changed', this.lock, this);
    com.tm('按钮_来源').setClick(() => DI.CtrlMgr.CtrlBag.showItemFrom(refId));
  }

  /** Closes if the other player no longer has the horse. The server's error message has explained it. */
  override enter(): void {
    if (!this.horse) this.unload();
  }

  private async lock(): Promise<void> {
    const toggle = this.com.tm('开关_锁定', Toggle);
    // The toggle has already switched when this handler runs, so its state is the one wanted, not
    // the old one.
    const isLocked = toggle.selected;
    // The assertion holds because init attaches this handler only after it has found a horse.
    const { uniqueId } = this.horse!;
    const isDone = await DI.ModelMgr.ModelBattleHorse.requestCmdBattleHorseLockReqMsg([uniqueId], isLocked);
    // Undoes the switch after a refusal: a horse that failed to lock shows as unlocked again. The
    // popup may have closed during the wait, hence the check before touching the toggle.
    if (!isDone && this.isValid) toggle.selected = !isLocked;
  }
}

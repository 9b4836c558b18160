import { GameLayer, type GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdBattleHorseVO } from '#app/generated/messages';
import type { Callback } from '#framework/callback';
import type { Int64 } from '#framework/proto/int64';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { emptySlot, type HorseSkillSlot } from '../stable/horse-info';
import { writePower } from '../widgets/show-horse';
import { fillSkill } from '../widgets/show-skills';
import { ViewBattleHorseHeadNameItem } from '../widgets/view-battle-horse-head-name-item';
import { ViewBattleHorseSkilltem } from '../widgets/view-battle-horse-skilltem';

export interface HorseChoiceParams {
  /** Horse that is missing from the list, because the player chooses a partner for it. */
  _selectUniqueId: Int64;
  /** `_callback` isn't called if this object is `disabled`. */
  _callbackCaller?: { disabled?: boolean };
  // biome-ignore lint/suspicious/noExplicitAny: called on the caller, whatever that is
  _callback: Callback<any, [horse: CmdBattleHorseVO]>;
}

/** Base class of popups in which the player chooses a horse. */
export abstract class HorseChoice<Proxy extends GameLayerProxy> extends GameLayer<Proxy> {
  protected abstract get choice(): HorseChoiceParams | undefined;

  protected abstract horses(exceptId: Int64): readonly CmdBattleHorseVO[];

  /** Whether a tap on a skill opens its tips. */
  protected readonly showsSkillTips: boolean = false;

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, this.showHorse);
    this.updateList();
  }

  protected updateList(): void {
    const horses = this.horses(this.choice?._selectUniqueId ?? 0);
    this.com.setSelectedPage('有无', horses.length > 0);
    this.com.tm('list', List).update(horses);
  }

  private showHorse(_index: number, row: Component, horse: CmdBattleHorseVO): void {
    fillHorseRow(row, horse, this.showsSkillTips ? this.proxy : undefined);
    row.tm('按钮_选择').setClick(() => this.choose(horse));
  }

  private choose(horse: CmdBattleHorseVO): void {
    const { _callbackCaller: caller, _callback: callback } = this.choice ?? {};
    if (!caller?.disabled) callback?.call(caller, horse);
    this.unload();
  }
}

/** Shows a horse with its power and skills in a row from `ui/战马系统/horse-row.ts`. */
export function fillHorseRow(row: Component, horse: CmdBattleHorseVO, owner?: AnyProxy): void {
  void row.tm('组件_战马图标带名字', ViewBattleHorseHeadNameItem).updateByVo(horse);
  row.tm('文本_战力', Label).setVar('v', writePower(horse)).flushVars();
  const slots = row.tm('list', List);
  slots.init(undefined, (_index, place: Component, slot: HorseSkillSlot) => {
    const isFilled = slot.cmd.refId !== emptySlot;
    place.setSelectedPage('状态', isFilled ? '装备' : slot.isunlock ? '未解锁' : '未装备');
    if (isFilled) fillSkill(place.tm('组件_战马技能item', ViewBattleHorseSkilltem), slot, { horse, owner });
  });
  slots.update(DI.ModelMgr.ModelBattleHorse.getBattleHorseInfo(horse.refId, horse).tlBattleHorseSkillInfo);
}

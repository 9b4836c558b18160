/*
 * Previews and requests an exchange between the shown hero's horse and a second horse picked in a
 * popup. The pick is state of this tab: choosing a horse sets it, and leaving the tab or finishing
 * an exchange clears it. The pick and both checkboxes lead to the same redraw, which calculates
 * the ridden horse's attributes as if the ticked parts had already been taken over.
 */
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import type { CmdBattleHorseVO } from '#app/generated/messages';
import { findRow } from '#app/utils/attributes/fight-power-utils';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { Toggle } from '#platform/ui/toggle';
import { inheritedCultivation } from '../stable/horse-attributes';
import { showStall } from '../widgets/show-horse';
import { showHorseAttributes } from '../widgets/show-horse-attributes';
import { HorseTab, HorseTabProxy } from './horse-tab';

/** Tab to exchange the cultivation or the skills of two horses. */
export class BattleHorseInherit extends HorseTabProxy {
  override getUIClass = () => TabBattleHorseInherit;
  override getUrl = () => 'ui://战马系统/组件_战马_战马传承';
}

class TabBattleHorseInherit extends HorseTab<BattleHorseInherit> {
  private origin: CmdBattleHorseVO | undefined;

  override init(): void {
    const { com } = this;
    const { CtrlBattleHorse, CtrlNormal } = DI.CtrlMgr;
    com.tm('按钮_帮助').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.zhanmachuancheng));
    com.tm('组件_战马形象左.按钮_战马').setClick(() =>
      CtrlBattleHorse.openBattleHorseInheritList({
        _selectUniqueId: this.ridden?.uniqueId ?? 0,
        _callbackCaller: this,
        _callback: this.choose,
      }),
    );
    for (const name of ['勾选_培养', '勾选_技能']) {
      com.tm(name, Toggle).selected = true;
      com.tm(name).setOn('changed', this.updateView, this);
    }
    com.tm('按钮_传承').setClick(this.inherit, this);
  }

  /**
   * The base class must run first, because it starts following the hero's record for the floating
   * texts.
   */
  override enter(): void {
    super.enter();
    this.updateView();
  }

  override exit(): void {
    this.origin = undefined;
  }

  private choose(horse: CmdBattleHorseVO): void {
    this.origin = horse;
    this.updateView();
  }

  private isTicked(name: string): boolean {
    return this.com.tm(name, Toggle).selected;
  }

  private updateView(): void {
    const { com, origin, ridden } = this;
    if (!ridden) return;
    com.setSelectedPage('目标战马', !!origin);
    showStall(com.tm('组件_战马形象左', Component), origin, this.proxy);
    showStall(com.tm('组件_战马形象右', Component), ridden, this.proxy);
    // Only the part above the initial value moves over. If the ridden horse started at 20 and the
    // other one started at 30 and now has 75, the result is 20 + 75 - 30 = 65.
    const cultivation = origin && inheritedCultivation(findRow, ridden, origin);
    com.tm('文本_培养值').text = origin ? `${ridden.cultivation} → ${cultivation}` : '';
    const counts = [ridden, origin].map(horse => horse?.tlBattleHorseAttachedSkill.length);
    com.tm('文本_技能数').text = origin ? `${counts.join(' → ')}${FW.G_W('个')}` : '';
    // Spreading `undefined` or `false` adds no key, so an unticked part, or a missing second
    // horse, leaves that field of the ridden horse as it is in the preview.
    const change = {
      ...(origin && this.isTicked('勾选_培养') && { cultivation }),
      ...(origin &&
        this.isTicked('勾选_技能') && {
          tlBattleHorseAttachedSkill: origin.tlBattleHorseAttachedSkill,
        }),
    };
    const after = DI.ModelMgr.ModelBattleHorse.attributesAfter(ridden, change);
    showHorseAttributes(com.tm('属性列表', List), after);
  }

  private async inherit(): Promise<void> {
    const { origin, ridden } = this;
    if (!ridden) return;
    const cultivation = this.isTicked('勾选_培养');
    const skills = this.isTicked('勾选_技能');
    // The checks run from the missing horse to the missing content, so the player sees one tip at
    // a time and no request is sent for an empty exchange.
    if (!origin) {
      DI.showTipFW('请选择传承战马');
    } else if (!cultivation && !skills) {
      DI.showTipFW('请选择传承的内容');
    } else {
      const isDone = await this.askOnce(() =>
        DI.ModelMgr.ModelBattleHorse.requestCmdBattleHorseInheritReqMsg(
          origin.uniqueId,
          ridden.uniqueId,
          cultivation,
          skills,
        ),
      );
      // The player may have left the tab while the request was pending. `exit` has then cleared
      // the pick already, and the view is no longer there to redraw.
      if (!isDone || !this.isEnter) return;
      DI.showTipFW('传承成功');
      this.origin = undefined;
      this.updateView();
    }
  }
}

/*
 * Shows the skills that an item can grant, either as a preview or for choosing one. The
 * configuration fixes a quality and a level, and the list holds the skills that match both. A
 * click on a row remembers the skill and redraws the list, and the confirm button sends the
 * remembered skill with the item's id.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { findRow } from '#app/utils/attributes/fight-power-utils';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ViewBattleHorseSkilltem } from './widgets/view-battle-horse-skilltem';

type Skill = RefRow<'battleHorseAttachedSkillRef'>;

export interface SkillChoiceParams {
  /** Item that lets the player choose a skill. */
  refId: number;
  /** 0 shows a preview, 1 lets the player choose. */
  state: number;
}

/** Popup to choose a skill. The player gets it on an old horse that can only transfer it. */
export class BagBattleHorseSkilldingzhi extends GameLayerProxy<SkillChoiceParams> {
  override getUIClass = () => LayerBagBattleHorseSkilldingzhi;
  override getUrl = () => 'ui://战马系统/组件_战马_技能定制';
}

class LayerBagBattleHorseSkilldingzhi extends GameLayer<BagBattleHorseSkilldingzhi> {
  private chosen: Skill | undefined;

  override init({ state }: SkillChoiceParams): void {
    const { com } = this;
    const { quality, level } = DI.Ref.setting('battleHorseConfigRef', 'customizeSkill');
    com.setSelectedPage('状态', state ? '选择' : '预览');
    com.tm('list', List).init(this, this.showSkill, this.choose);
    com
      .tm('list', List)
      .update(DI.Ref.RefMgrbattleHorseAttachedSkillRef.getTlRef(['quality', 'level'], quality, level));
    com.tm('按钮_确定').setClick(this.take, this);
  }

  private showSkill(_index: number, row: Component, skill: Skill): void {
    // A skill without a row in the table gets an empty name and description instead of failing.
    const { name = '', desc = '' } = findRow('skillRef', skill.skill, 'id') ?? {};
    row.tm('组件_战马技能item', ViewBattleHorseSkilltem).updateByRefId(skill.refId, undefined, false, true);
    row.tm('lb_name').text = FW.G_W(name);
    row.tm('lb_desc').text = FW.G_W(desc);
    // Compares row objects, not ids, which works because the remembered skill comes from this same
    // list.
    row.setSelectedPage('选中', skill === this.chosen);
  }

  private choose(_index: number, _row: Component, skill: Skill): void {
    // In the preview nothing can be remembered, so the confirm button only shows its tip there.
    if (!this.proxy.initParams.state) return;
    this.chosen = skill;
    // Draws the rows again, so that the mark leaves the old choice and appears on the new one.
    this.com.tm('list', List).refreshVirtualList();
  }

  private async take(): Promise<void> {
    const { chosen } = this;
    if (!chosen) {
      DI.showTipFW('请选择一种技能');
      return;
    }
    const { refId } = this.proxy.initParams;
    const { ModelBattleHorse } = DI.ModelMgr;
    const isDone = await this.askOnce(() =>
      ModelBattleHorse.requestCmdBattleHorseCustomizeSkillReqMsg(chosen.refId, refId),
    );
    // After a failure the popup stays open with the choice kept, so the player can confirm again.
    if (!isDone) return;
    DI.showTipFW('识途老马已入马厩，可将此技能遗传给其他战马');
    this.unload();
  }
}

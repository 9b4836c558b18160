/*
 * Shows two fixed reference lists, independent of any hero or of the gems a player owns. Rows of
 * the gem attribute table are selected by the number of gems they request: those for two gems
 * appear as an attribute bonus, those for four as a skill. Both lists are filled once, when the
 * layer is initialised.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import type { RefRow } from '#app/ref/ref-rows';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { four, pair } from './gem-effects';

type Combination = RefRow<'gemstoneAttributeRef'>;

/** Lists all possible combinations of gems. */
export class HeroGemBuffList extends GameLayerProxy {
  override getUIClass = () => LayerHeroGemBuffList;
  override getUrl = () => 'ui://武将/组件_武将_宝石镶嵌_组合列表';
}

class LayerHeroGemBuffList extends GameLayer<HeroGemBuffList> {
  override readonly closesForOthers = true;

  override init(): void {
    const { com } = this;
    // Matches the request column exactly, so pair yields the rows with 2 and four the rows with 4.
    const combinations = (count: number) => DI.Ref.RefMgrgemstoneAttributeRef.getTlRef('request', count);
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.baoshizuhe));
    com.tm('list_1', List).init(this, this.showAttribute);
    com.tm('list_1', List).update(combinations(pair));
    com.tm('list_2', List).init(this, this.showSkill);
    com.tm('list_2', List).update(combinations(four));
  }

  /**
   * Only the first effect of a combination is shown, and it has to exist because its type is read
   * without a check.
   */
  private showAttribute(_index: number, row: Component, { extraEffect: [effect] }: Combination): void {
    row.tm('ld_icon').icon = GameConsts.getAttrIcon(effect.type);
    row.tm('lb_name').text = `${FW.G_W(GameConsts.getAttrName(effect.type))}:`;
    row.tm('lb_value').text = GameConsts.getAttrValue(effect, 2, true);
  }

  private showSkill(_index: number, row: Component, { skillRefId }: Combination): void {
    // A combination stores no skill level, so the skill is displayed at level 1.
    row.tm('com_skill_icon', ViewSkilltem).updateByRefId2({ skillRefId, level: 1 }, this.proxy);
    row.tm('lb_name').text = FW.G_W(DI.Ref.RefMgrskillRef.getRef('id', skillRefId)?.name ?? '');
  }
}

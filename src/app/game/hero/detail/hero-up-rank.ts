/*
 * Previews a hero at his next rank and sends the request to raise him. Two models are built from
 * the same record, one with the rank increased by one, and `showDifference` writes both into the
 * rows. Skills gained through the rank are applied to the second model first, so that its numbers
 * include them.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { showCosts } from '#app/widgets/trade/show-cost';
import { FW } from '#framework/fw';
import { showHeroWindow } from '../hero-window';
import { MonsterVO } from '../monster-vo';
import { showDifference } from './show-difference';

/** Dialog that raises a hero's rank. Shows the new attributes and the costs. */
export class HeroUpRank extends GameLayerProxy<{ data: CmdMonsterVO }> {
  override getUIClass = () => LayerHeroUpRank;
  override getUrl = () => 'ui://武将/组件_武将进阶';
}

class LayerHeroUpRank extends GameLayer<HeroUpRank> {
  override readonly tables = ['campBgRef', 'skinRef'] as const;

  override init({ data: hero }: { data: CmdMonsterVO }): void {
    const { com } = this;
    const caste = hero.caste + 1;
    showHeroWindow(com, hero.monsterRefId, DI.ModelMgr.ModelHero.getCurSkinRefId(hero.monsterRefId));
    com.tm('com_hero', ViewHeroItem).updateByVo(hero);
    com.setSelectedPage('进阶', `${caste}`);
    const now = MonsterVO.of(hero);
    const next = MonsterVO.of(hero, { caste });
    // Compares the record with a copy that differs only in rank; the hero himself isn't changed.
    const learnt = DI.ModelMgr.ModelHero.getSkillChange(hero, { ...hero, caste });
    // A new skill may add attributes, too.
    for (const { skillRefId, level } of learnt) next.changeSkillLv(skillRefId, level);
    showDifference(com, now, next);
    this.showSkill(learnt[0]?.skillRefId);
    // The costs stand in the row of the current rank: going from 3 to 4 is paid as listed for 3.
    showCosts(com, now.casteCfg?.cost ?? []);
    com.tm('btn_up').setClick(this.rankUp, this);
  }

  /**
   * Only the first new skill is passed in. Without one no row is found, and the page for new
   * skills stays off.
   */
  private showSkill(skillRefId?: number): void {
    const row = DI.Ref.RefMgrskillRef.getRef('id', skillRefId);
    this.com.setSelectedPage('新技能', !!row);
    if (row) this.com.tm('lb_skill').text = FW.G_W(row.name);
  }

  private async rankUp(): Promise<void> {
    const { data } = this.proxy.initParams;
    const { num, tip } = DI.ModelMgr.ModelHero.getHeroCanRankUp(data);
    // Checked again at the tap; `tip` explains the refusal.
    if (!num) {
      DI.showTipFW(tip);
      return;
    }
    const { ModelHero } = DI.ModelMgr;
    // Closes only after a successful answer, so that a failed request can be repeated.
    if (await this.askOnce(() => ModelHero.cmdMonsterCasteUpReqMsg(data.monsterUniqueId))) this.unload();
  }
}

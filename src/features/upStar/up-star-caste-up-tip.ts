/*
 * Shows the result of a rank upgrade and then leads on to the new skill, if there is one. `init`
 * gets the record from before the upgrade, so it adds one to the rank and compares both states;
 * `goOn` later passes the kept result to the next screen.
 */
import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { GrowthResult, GrowthResultProxy } from './growth-result';
import type { NewSkillParams } from './up-star-get-new-skill-tip';

/** Shows a hero after a rank upgrade. */
export class UpStarCasteUpTip extends GrowthResultProxy {
  override getUIClass = () => LayerUpStarCasteUpTip;
  override getUrl = () => 'ui://武将升星_进阶成功提示/组件_进阶成功';
}

class LayerUpStarCasteUpTip extends GrowthResult<UpStarCasteUpTip> {
  private newSkills: NewSkillParams | undefined;

  override init(hero: CmdMonsterVO | undefined): void {
    if (!hero) return;
    const { star } = hero;
    const caste = hero.caste + 1;
    this.com.tm('com_hero', ViewHeroItem).updateByVo(hero);
    this.showRanks(star, caste);
    const grown = this.compare(hero, { caste });
    // Kept only if there is a change, because the next screen reads the first skill without a
    // check.
    if (grown.skills.length) this.newSkills = grown;
    DI.CtrlMgr.CtrlAudio.playSound('sound_star');
  }

  protected override goOn(): void {
    super.goOn();
    if (this.newSkills) DI.CtrlMgr.CtrlUpStar!.UpStarGetNewSkillTip.load(this.newSkills);
  }

  private showRanks(star: number, caste: number): void {
    // If the star has no row, the list ends at the new rank.
    const { rankMax = caste } = DI.Ref.RefMgrmonsterStarRankLimitRef.getRef('monsterStarRefId', star) ?? {};
    const list = this.com.tm('list_caste', List);
    // Indices count from 0, so rank 3 lights the marks 0, 1 and 2.
    list.init(this, (index, mark: Component) => mark.setSelectedPage('选中', index < caste));
    list.update2(rankMax);
  }
}

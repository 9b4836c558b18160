/*
 * Shows the learnt book of one slot with its current and next level, and offers to upgrade or
 * forget it. `enter` hands `show` to `followHero`, and `show` redraws the dialog from the hero it
 * receives. The upgrade request goes out through `raise`, while forgetting is left to a separate
 * dialog.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdMonsterTacticsVO, CmdMonsterVO } from '#app/generated/messages';
import { skillRow } from '#app/utils/attributes/fight-power-property';
import { findRow } from '#app/utils/attributes/fight-power-utils';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import { followHero } from '../gear/follow-hero';
import { GrowthDialog } from '../growth/growth-dialog';

/** The hero's unique id, the slot from 0, and the learnt book. */
type LearntBook = readonly [heroId: Int64, site: number, learnt: CmdMonsterTacticsVO];

/** Details of a book that a hero has learnt. He can upgrade or forget it. */
export class HeroArtofwarSelect extends GameLayerProxy<LearntBook> {
  override getUIClass = () => LayerHeroArtofwarSelect;
  override getUrl = () => 'ui://武将/组件_武将_兵书';
}

class LayerHeroArtofwarSelect extends GrowthDialog<LearntBook> {
  override readonly tables = ['tacticsRef', 'tacticsLevelRef', 'skillRef'] as const;

  override enter(params: LearntBook): void {
    super.enter(params);
    followHero(this, params[0], hero => this.show(hero));
  }

  private show({ tactics }: CmdMonsterVO): void {
    // Finds the book by its slot in the hero passed in, not in the third parameter, which
    // describes the book as of the time of opening.
    const learnt = tactics.find(({ site }) => site === this.proxy.initParams[1]);
    // The slot is empty once the book is forgotten, so the dialog closes instead of showing a book
    // that is gone.
    if (!learnt) {
      this.unload();
      return;
    }
    const { tacticsRefId, level } = learnt;
    const { name, quality } = factsOf(tacticsRefId);
    const skillId = DI.Ref.RefMgrtacticsRef.getRef('refId', tacticsRefId)?.skillId[0] ?? 0;
    // The row of the current level holds the cost of the step to the next. Without such a row
    // `next` stays undefined and no further step is shown.
    const next = DI.Ref.RefMgrtacticsLevelRef.getRef(['quality', 'level'], quality, level);
    // The first entry of `skillId` is the skill of level 1; `skillRow` gets from there to the
    // given level.
    const now = skillRow(findRow, skillId, level);
    this.com.tm('com_skill_icon', ViewSkilltem).updateByRefId(now?.id ?? 0);
    this.showStep({
      name,
      quality,
      level: StringUtil.format(FW.G_W('{0}级'), level),
      now: now?.desc ?? '',
      next: next && { text: skillRow(findRow, skillId, level + 1)?.desc ?? '', costs: next.cost },
    });
  }

  protected override raise([heroId, site]: LearntBook) {
    return DI.ModelMgr.ModelHero.cmdMonsterTacticsLevelUpReqMsg(heroId, site);
  }

  protected override onSecondButton([heroId, site]: LearntBook): void {
    // This dialog stays open beneath the question. It closes through `show` if the book is really
    // forgotten.
    DI.CtrlMgr.CtrlHero.heroArtofwarForget.load([heroId, site]);
  }
}

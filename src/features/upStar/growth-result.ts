import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { showDifference } from '#app/game/hero/detail/show-difference';
import type { SkillChange } from '#app/game/hero/growth/compare-heroes';
import { MonsterVO } from '#app/game/hero/monster-vo';
import type { CmdMonsterVO } from '#app/generated/messages';
import { LayerOrder } from '#framework/ui/layer-order';

/** Base of the screens after a hero's upgrade. Opened with his record from before it. */
export abstract class GrowthResultProxy extends GameLayerProxy<CmdMonsterVO | undefined> {
  override getSortOrder(): LayerOrder {
    return LayerOrder.EjectLevel;
  }
}

/** A hero after an upgrade. */
interface Grown {
  vo: MonsterVO;
  /** New or improved skills. */
  skills: readonly SkillChange[];
}

export abstract class GrowthResult<Proxy extends GrowthResultProxy> extends GameLayer<Proxy> {
  override readonly tables = ['skinRef'] as const;
  override readonly closesForOthers = true;

  override enter(): void {
    // Hide the tip, since this screen's title says the same.
    DI.CtrlMgr.CtrlTip.hideTips();
    this.com.opaque = true;
    this.com.setClick(this.goOn, this);
  }

  /** Called when the player taps the screen. */
  protected goOn(): void {
    this.unload();
  }

  /** Shows a hero's attributes before and after a new star or rank. */
  protected compare(hero: CmdMonsterVO, change: Partial<Pick<CmdMonsterVO, 'star' | 'caste'>>): Grown {
    const vo = MonsterVO.of(hero, change);
    const skills = DI.ModelMgr.ModelHero.getSkillChange(hero, { ...hero, ...change });
    this.log('技能改变', skills);
    // The record names a skill by its id at level 1.
    for (const { skillRefId, level } of skills) vo.changeSkillLv(skillRefId - level + 1, level);
    showDifference(this.com, MonsterVO.of(hero), vo);
    return { vo, skills };
  }
}

import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { showDifference } from '#app/game/hero/detail/show-difference';
import type { SkillChange } from '#app/game/hero/growth/compare-heroes';
import { MonsterVO } from '#app/game/hero/monster-vo';
import type { CmdMonsterVO } from '#app/generated/messages';
import { LayerOrder } from '#framework/ui/layer-order';

/** Shows a hero after he has grown. It is opened with his record as it was before. */
export abstract class GrowthResultProxy extends GameLayerProxy<CmdMonsterVO | undefined> {
  override getSortOrder(): LayerOrder {
    return LayerOrder.EjectLevel;
  }
}

/** What has become of a hero. */
interface Grown {
  vo: MonsterVO;
  /** What he has learnt. */
  skills: readonly SkillChange[];
}

export abstract class GrowthResult<Proxy extends GrowthResultProxy> extends GameLayer<Proxy> {
  override readonly tables = ['skinRef'] as const;
  override readonly closesForOthers = true;

  override enter(): void {
    // The title says it larger.
    DI.CtrlMgr.CtrlTip.hideTips();
    this.com.opaque = true;
    this.com.setClick(this.goOn, this);
  }

  /** The player has seen it. */
  protected goOn(): void {
    this.unload();
  }

  /** Compares a hero as he was with what another star or rank has made of him. */
  protected compare(hero: CmdMonsterVO, change: Partial<Pick<CmdMonsterVO, 'star' | 'caste'>>): Grown {
    const vo = MonsterVO.of(hero, change);
    const skills = DI.ModelMgr.ModelHero.getSkillChange(hero, { ...hero, ...change });
    this.log('技能改变', skills);
    // His record names a skill by the id that it has at the first level.
    for (const { skillRefId, level } of skills) vo.changeSkillLv(skillRefId - level + 1, level);
    showDifference(this.com, MonsterVO.of(hero), vo);
    return { vo, skills };
  }
}

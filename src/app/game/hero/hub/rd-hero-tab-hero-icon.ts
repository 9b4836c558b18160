import { DI } from '#app/controller/di';
import { RedDotBase } from '#app/game/red-dot/red-dot-base';
import type { CmdMonsterVO } from '#app/generated/messages';

/** Badges of single heroes. Always reports a change, so that screens check each of their heroes. */
export class RDHeroTabHeroIcon extends RedDotBase {
  getNumByVo(hero: CmdMonsterVO): number {
    return DI.ModelMgr.ModelHero.getRDHeroIcon(hero).num;
  }

  getIsActiveByVo(hero: CmdMonsterVO): boolean {
    return this.getNumByVo(hero) > 0;
  }

  override updateChanged(): boolean {
    return true;
  }
}

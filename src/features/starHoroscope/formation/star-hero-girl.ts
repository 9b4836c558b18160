import { HeroGirl, LayerHeroGirl } from '#app/game/hero/formation/hero-girl';
import type { ReliefRecord } from '#app/game/hero/formation/line-up';
import type { CmdMonsterVO, CmdStarsMonster } from '#app/generated/messages';

/** Available relief heroes, the current one, and the team's whole line-up. */
export type StarReliefChoice = [
  heroes: readonly CmdMonsterVO[],
  relief: ReliefRecord | undefined,
  lineUp: readonly CmdStarsMonster[],
];

/** Relief selection for a team of three players. */
export class StarHeroGirl extends HeroGirl {
  override getUIClass = () => LayerStarHeroGirl;
}

class LayerStarHeroGirl extends LayerHeroGirl {
  protected override readonly camps = ['魏', '蜀', '吴', '神', '魔'];
}

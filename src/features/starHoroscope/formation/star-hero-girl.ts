import { HeroGirl, LayerHeroGirl } from '#app/game/hero/formation/hero-girl';
import type { ReliefRecord } from '#app/game/hero/formation/line-up';
import type { CmdMonsterVO, CmdStarsMonster } from '#app/generated/messages';

/** The heroes who can relieve the team, the one who does so now, and its whole line-up. */
export type StarReliefChoice = [
  heroes: readonly CmdMonsterVO[],
  relief: ReliefRecord | undefined,
  lineUp: readonly CmdStarsMonster[],
];

/** The same choice for a team of three players. */
export class StarHeroGirl extends HeroGirl {
  override getUIClass = () => LayerStarHeroGirl;
}

class LayerStarHeroGirl extends LayerHeroGirl {
  protected override readonly camps = ['魏', '蜀', '吴', '神', '魔'];
}

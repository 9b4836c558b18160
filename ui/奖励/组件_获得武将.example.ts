/*
 * Introduces `guanYu`, or `sunShangxiang` as the fullest case, in `HeroGained` to the player of
 * `prepareVeteran`.
 */
import { HeroId } from '#app/enum/hero-id';
import { HeroGained } from '#app/game/hero/gained/hero-gained';
import { screenExample } from '#design/example';
import { prepareVeteran } from '../武将/example-player';

export default screenExample(HeroGained, {
  prepare: prepareVeteran,
  typical: { monsterRefId: HeroId.guanYu },
  fullest: { monsterRefId: HeroId.sunShangxiang },
});

/*
 * Shows the new-skill result with a single level 1 skill. The hero is built on the spot instead of
 * being taken from the player's own.
 */
import { HeroId } from '#app/enum/hero-id';
import { MonsterVO } from '#app/game/hero/monster-vo';
import { screenExample } from '#design/example';
import { UpStarGetNewSkillTip } from '#features/upStar/up-star-get-new-skill-tip';
import { prepareVeteran } from '../武将/example-player';

export default screenExample(UpStarGetNewSkillTip, {
  prepare: prepareVeteran,
  typical: { skills: [{ skillRefId: 20211, level: 1, index: 1 }], vo: new MonsterVO(HeroId.zhaoYun, 40, 5) },
});

/*
 * Shows the talents of one's own hero, then of another's, for whom a plain object with reference
 * id and stars is enough.
 */
import { HeroId } from '#app/enum/hero-id';
import { HeroTalentMain } from '#app/game/hero/talents/hero-talent-main';
import { screenExample } from '#design/example';
import { prepareArts, scholar } from './example-arts';

export default screenExample(HeroTalentMain, {
  prepare: prepareArts,
  typical: { data: scholar, isSelf: true },
  fullest: { data: { monsterRefId: HeroId.zhugeLiang, star: 5 }, isSelf: false },
});

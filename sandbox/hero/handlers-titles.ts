/*
 * Puts titles on heroes and takes them off, with `titleRefId` 0 for no title. A title must be
 * owned and can't be put on while one of the player's heroes wears it.
 */
import { ORNAMENT_TYPE } from '#app/enum/ornament';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow } from '#sandbox/core/tables';
import { ownsLook } from '#sandbox/people/looks';
import { refreshHero } from './handlers-growth';

export default handlers({
  CmdMonsterTitleWearReqMsg(player, { monsterUniqueId, titleRefId }) {
    const heroes = player.records.CmdMonsterVO;
    if (getRow('ornamentRef', titleRefId).type !== ORNAMENT_TYPE.title) refuse('装饰类型错误');
    if (!ownsLook(player, titleRefId)) refuse('未获得');
    // This includes the chosen hero, so putting on its current title again is refused as well.
    if (heroes.all().some(hero => hero.titleRefId === titleRefId)) refuse('该称号已被佩戴');
    const hero = heroes.get(monsterUniqueId);
    hero.titleRefId = titleRefId;
    refreshHero(player, hero);
  },

  CmdMonsterTitleTakeoffReqMsg(player, { monsterUniqueId }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    hero.titleRefId = 0;
    refreshHero(player, hero);
  },
});

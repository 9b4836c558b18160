import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { refreshHero } from './handlers-growth';
import { unequip as dismissViceGeneral } from './handlers-vice-generals';

const camps = [1, 2, 3, 4, 5];

export default handlers({
  /** Changes the hero's camp and removes the vice general. Teams with the hero as relief get the new camp, too. */
  CmdMonsterCampAlterReqMsg(player, { monsterUniqueId, camp }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    if (!camps.includes(camp) || camp === hero.camp) refuse('请选择其他阵营');
    dismissViceGeneral(player, hero);
    hero.camp = camp;
    for (const { relief } of player.records.CmdFormationVO.all()) {
      const { monsterUniqueId: relieving, playerId } = relief?.monster ?? {};
      if (relief && relieving === monsterUniqueId && playerId === player.id) relief.camp = camp;
    }
    refreshHero(player, hero);
  },
});

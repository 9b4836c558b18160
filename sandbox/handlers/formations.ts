import { FormationType } from '#app/game/enum/formation';
import type { Player } from '../player';
import { rows } from '../tables';

const heroesInTeam = 5;

/** Keeps a line-up for every team. The main team begins with the first heroes, the others begin empty. */
export function enter({ id, role, records }: Player): void {
  for (const { refId } of rows('teamRef').rows) {
    if (records.CmdFormationVO.find(refId)) continue;
    const heroes = refId === FormationType.main ? records.CmdMonsterVO.all().slice(0, heroesInTeam) : [];
    records.CmdFormationVO.put({
      teamRefId: refId,
      monsters: heroes.map(({ monsterUniqueId }, place) => ({
        monsterUniqueId,
        location: place + 1,
        playerId: id,
      })),
    });
    for (const { configInfo } of heroes) role.power += configInfo?.monsterPower ?? 0;
  }
}

import { FormationType } from '#app/enum/formation';
import type { CmdPlatformMonsterVO, CmdPlayerBasicInfoVO } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import type { Player } from '#sandbox/core/player';
import { secondsAway } from './presence';

const online = 1;

/** A player's public data, for lists and profiles. */
export function playerCard(player: Player): Body<CmdPlayerBasicInfoVO> {
  const { id, role, serverId } = player;
  const { nickname, level, avatarId, avatarFrameId, bodyRefId, vipLevel, vipExp, guildName, power } = role;
  return {
    playerId: id,
    info: {
      id,
      name: nickname,
      level,
      avatarRefId: avatarId,
      avatarFrameRefId: avatarFrameId,
      bodyRefId,
      vipLevel,
    },
    state: secondsAway(player) ? 0 : online,
    guildName,
    vipLevel,
    vipExp,
    power,
    serverId,
  };
}

/**
 * The public data of the heroes in a player's team.
 *
 * @param special - team for certain battles; if it is empty, the main team is used
 */
export function mainTeam({ records }: Player, special = FormationType.main): Body<CmdPlatformMonsterVO>[] {
  const teams = [special, FormationType.main].map(id => records.CmdFormationVO.find(id)?.monsters ?? []);
  return (teams.find(team => team.length) ?? []).flatMap(({ monsterUniqueId, location }) => {
    const hero = records.CmdMonsterVO.find(monsterUniqueId);
    if (!hero) return [];
    const { monsterRefId, level, star, caste, skill: skills, equipments, rune } = hero;
    return {
      monsterUniqueId,
      monsterRefId,
      level,
      star,
      caste,
      onBattlePos: location,
      skills,
      equipments,
      rune,
    };
  });
}

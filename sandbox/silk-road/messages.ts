import { CmdSilkCamelStatus } from '#app/generated/enums';
import type { CmdRankDataInfo, CmdRankInfoCSRspMsg, CmdSilkCamel } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import type { Player } from '../player';
import { playerCard } from '../player-card';
import { type Caravan, places, roadSetting, type Scores } from './road';
import { traderOf } from './traders';

/** A caravan as a player sees it: everybody can pick up once from those that were robbed. */
export function caravanInfo(viewer: Player, caravan: Caravan): Body<CmdSilkCamel> {
  const { id, owner, level, scene, line, start, end, isRobbed } = caravan;
  const player = viewer.world.findPlayer(owner);
  const { info, guildName, serverId, power } = player ? playerCard(player) : {};
  return {
    id,
    playerId: owner,
    info: { basicInfo: info, guildName, serverId, power },
    camelLevel: level,
    status: isRobbed ? CmdSilkCamelStatus.beAttackSuccess : CmdSilkCamelStatus.normal,
    pickup: traderOf(viewer).pickedUp.includes(id),
    scene,
    line,
    startTime: start,
    endTime: end,
    protectEndTime: start + roadSetting('protectTime'),
  };
}

/** The best of a ranking, and the player's own place. */
export function rankingOf(
  { world, id }: Player,
  scores: Scores,
  topRank: number,
): Omit<Body<CmdRankInfoCSRspMsg>, 'type'> {
  const all = places(scores);
  const rankInfos = all.slice(0, topRank).flatMap((each): Body<CmdRankDataInfo>[] => {
    const player = world.findPlayer(each);
    return player
      ? [{ info: playerCard(player).info, playerScore: scores[each], power: player.role.power }]
      : [];
  });
  return { rankInfos, myRank: all.indexOf(id) + 1 || -1, myScore: scores[id] ?? 0, totalSize: all.length };
}

/*
 * Turns a caravan on the road into the message that describes it to one viewer. The result depends
 * on the viewer through `pickup`, so it can't be shared between players.
 */
import { CmdSilkCamelStatus } from '#app/generated/enums';
import type { CmdSilkCamel } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import type { Player } from '#sandbox/core/player';
import { playerCard } from '#sandbox/people/player-card';
import { type Caravan, roadSetting } from './road';
import { traderOf } from './traders';

/** A caravan for the client. `pickup` is true if the player can't pick up its goods (again). */
export function caravanInfo(viewer: Player, caravan: Caravan): Body<CmdSilkCamel> {
  const { id, owner, level, scene, line, start, end, isRobbed } = caravan;
  const player = viewer.world.findPlayer(owner);
  // If the owner can't be found, the card's fields stay undefined, but the caravan is still
  // described.
  const { info, guildName, serverId, power } = player ? playerCard(player) : {};
  // All times are in seconds. Protection is counted from the start: a start at 1000 with a setting
  // of 60 ends it at 1060.
  return {
    id,
    playerId: owner,
    info: { basicInfo: info, guildName, serverId, power },
    camelLevel: level,
    status: isRobbed ? CmdSilkCamelStatus.beAttackSuccess : CmdSilkCamelStatus.normal,
    pickup: owner === viewer.id || traderOf(viewer).pickedUp.includes(id),
    scene,
    line,
    startTime: start,
    endTime: end,
    protectEndTime: start + roadSetting('protectTime'),
  };
}

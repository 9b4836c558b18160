import { FormationType } from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { GroupStatus } from '#app/enum/server-group';
import type { CmdServerPlayerInfo } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import type { Body } from '#framework/proto/messages';
import { clearReports } from '#sandbox/battle/battle-archive';
import { everyWeeks } from '#sandbox/contests/calendar';
import { contest } from '#sandbox/contests/contest';
import { rewardRanks } from '#sandbox/contests/rewards';
import { eligiblePlayers } from '#sandbox/contests/rivals';
import type { Player } from '#sandbox/core/player';
import { servers } from '#sandbox/core/servers';
import { settingsOf } from '#sandbox/core/tables';
import { playerCard } from '#sandbox/people/player-card';
import { isBot } from '#sandbox/people/presence';

export interface Fight {
  attacker: Int64;
  defender: Int64;
  isWon: boolean;
  /** Number of ranks that the attacker has moved up. */
  climbed: number;
  battleId: string;
  /** Time in milliseconds. */
  time: number;
}

export const ladderTeam = FormationType.Ladder;
/** Archive of the season's battle reports. */
export const archive = 'ladder';

export const ladderSetting = settingsOf('ladderConfigRef');

/** The weekly ladder across all servers. Fights take place at the weekend; the ranks stay for the following week. */
export const ladder = contest('ladder', {
  calendar: everyWeeks(1, [
    { status: GroupStatus.running, day: 6 },
    { status: GroupStatus.closed, day: 8 },
  ]),
  season: () => ({
    /** Players by rank. */
    places: [] as Int64[],
    /** Time up to which bots are simulated, in milliseconds. */
    time: 0,
    /** The last fights of the best players, the latest first. */
    best: [] as Fight[],
  }),
  begins({ world, stage, season }) {
    if (stage.status === GroupStatus.closed) {
      rewardRanks(world, season.places, ladderSetting('rankReward'), place => ({
        title: '天梯赛季奖励',
        content: `天梯已经收鼓，主公名列第${place}名，特奉上赛季奖励。`,
      }));
    } else {
      clearReports(world, archive);
    }
    // The ladder begins with bots only; players join at the end.
    if (!season.places.length) {
      const bots = eligiblePlayers(world, eCARD_FUNCTION_TYPE.TIAN_TI_PAI_WEI).filter(isBot);
      season.places = bots.map(({ id }) => id);
    }
    season.time = stage.begins;
  },
});

/** A player's rank, from 1, or −1. */
export const placeOf = ({ world, id }: Player): number =>
  ladder.at(world).season.places.indexOf(id) + 1 || -1;

/** A player as shown on the ladder. */
export function climber(player: Player, index = placeOf(player)): Body<CmdServerPlayerInfo> {
  const { info, power, guildName, serverId } = playerCard(player);
  const serverName = servers.find(({ id }) => id === serverId)?.name;
  return { basicInfo: info, power, guildName, serverId, serverName, index };
}

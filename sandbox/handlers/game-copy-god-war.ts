/*
 * Lets players fight for the seats of a hall that each server has for itself. A challenge passes
 * check, which starts the pause and remembers the chosen evolution; enemies then builds the
 * defending side, and ended hands a won battle to takeSeat. The hall is made when somebody first
 * needs it, with some seats already given to people of the server. Requests and the daily badge
 * read the same hall.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { CmdChatChannel, CmdRedPointType } from '#app/generated/enums';
import type { Int64 } from '#framework/proto/int64';
import { escapeMarkup } from '#platform/text/markup';
import { enrolPeople, fightersOf, rankOf } from '../arena/standings';
import { setBadge } from '../badges';
import { defendingArmy, stageArmy } from '../battle/armies';
import type { BattleKinds } from '../battle/battle-kinds';
import { isWon } from '../battle/challenge';
import { announce } from '../chat';
import { dailyState, playerState, sharedState } from '../feature-state';
import { isFunctionOpen } from '../open-functions';
import { isPerson } from '../people/presence';
import type { Player } from '../player';
import { playerCard } from '../player-card';
import { refuse } from '../refusal';
import { handlers } from '../rules';
import { getRow, rows } from '../tables';

/** A player on a seat, and how often he has evolved. */
interface Holder {
  id: Int64;
  grow: number;
}

/** How somebody has taken a seat. */
interface Victory extends Holder {
  power: number;
  time: number;
  battleId: string;
}

interface Seat {
  /** Without one its keeper holds it. */
  holder?: Holder;
  /**
   * The latest comes first, and no more than victoriesKept are held.
   */
  victories: Victory[];
}

const victoriesKept = 20;
/** The people of a server have taken these seats before any player comes. */
const seatsOfPeople = [2, 4, 5];
/** How often an opponent can evolve for a battle. */
const counts = [1, 5, 10];
/**
 * Indexed by the type of a seat less one, so types start at 1. A lower type is the higher title.
 */
const titles = ['雄霸天下', '傲视群雄', '常胜将军'];

const halls = sharedState('god war', () => ({
  ofServers: {} as Record<number, Record<number, Seat> | undefined>,
}));
/**
 * next is the second from which the player may challenge again. grow carries his chosen evolution
 * from check to takeSeat, since the report is not asked for it.
 */
const challenges = playerState('god war', () => ({ next: 0, grow: 0 }));
const today = dailyState('god war today', () => ({ challenges: 0 }));

export const battles: BattleKinds = {
  [enumBattleType.wargod]: {
    team: FormationType.main,
    // Who has won sits there from now on: nobody can slip in before the battle has been watched.
    endsAtOnce: true,

    // All refusals come before the first write, so a refused challenge costs neither the pause nor
    // the day's reminder.
    check(player, { stageRefId }, { godwarGrow }) {
      checkOpen(player);
      const { refId, type } = getRow('godwarRef', stageRefId, 'stageRefId');
      const own = seatOf(player);
      const rank = rankOf(player);
      if (!counts.includes(godwarGrow)) refuse('进化次数错误');
      if (challenges(player).next > player.world.seconds) refuse('挑战次数恢复中');
      // A rank of -1 means that he is not in the standings, and it needs a test of its own because
      // it would pass as smaller than any limit.
      if (rank === -1 || rank > getRow('godwarTypeRef', type).arenaRank) refuse('擂台排名未达要求');
      if (own === refId) refuse('主公已坐镇此座');
      // Type 1 ranks above type 3, so the holder of a type 2 seat may go for type 1 or another
      // type 2, but not for type 3.
      if (own && getRow('godwarRef', own).type < type) refuse('已有神殿称谓，不可挑战低级称谓');
      const pause = getRow('godwarConfigRef', 'challengePause', 'key').value;
      // The pause runs from the start of the battle and is not given back, whether he wins or
      // loses.
      Object.assign(challenges(player), { next: player.world.seconds + pause, grow: godwarGrow });
      today(player).challenges++;
    },

    enemies(player, stage, { godwarGrow }) {
      const { refId, type } = getRow('godwarRef', stage.stageRefId, 'stageRefId');
      const { holder } = hallOf(player)[refId];
      const defender = holder && player.world.findPlayer(holder.id);
      // A seat without a holder, or with one who cannot be found, is defended by the army of the
      // stage.
      const army = defender ? defendingArmy(defender, FormationType.main) : stageArmy(stage);
      // The evolution of the holder adds to that of the challenge: a holder with 1 and a challenge
      // with 5 make 6, so an incValue of 10 becomes 60. An empty seat counts as 0.
      const times = (holder?.grow ?? 0) + godwarGrow;
      const gains = getRow('godwarTypeRef', type).buff.map(({ type, incValue = 0, addValue = 0 }) => {
        return { type, incValue: incValue * times, addValue: addValue * times };
      });
      return { ...army, gains };
    },

    reward: (_player, { reward = [] }) => reward,

    ended(player, report) {
      if (isWon(player, report)) takeSeat(player, report);
    },
  },
};

export default handlers({
  CmdGodwarInfoReqMsg(player) {
    checkOpen(player);
    const infoList = rows('godwarRef').rows.map(({ refId }) => seatInfo(player, refId));
    return { infoList, cdTime: challenges(player).next };
  },

  CmdGodwarTargetInfoReqMsg(player, { refId }) {
    checkOpen(player);
    return { info: seatInfo(player, getRow('godwarRef', refId).refId), arenaIndex: rankOf(player) };
  },

  CmdGodwarReportListReqMsg(player, { refId }) {
    checkOpen(player);
    const { victories } = hallOf(player)[getRow('godwarRef', refId).refId];
    return {
      CmdGodwarReportInfo: victories.flatMap(({ id, power, time, battleId, grow }) => {
        // Winners who can no longer be found drop out of the list. The power shown is that of the
        // day of the victory, while the card is made anew.
        const winner = player.world.findPlayer(id);
        return winner ? { target: playerCard(winner).info, pow: power, time, battleId, grow, refId } : [];
      }),
    };
  },
});

/** Whoever could still take a seat is reminded once a day. */
export function afterRequest(player: Player): void {
  // The test for an open function stands first, so a player who has not got that far does not
  // cause a hall to be made.
  const isWaiting =
    isFunctionOpen(player, eCARD_FUNCTION_TYPE.ZHAN_SHEN_DIAN) &&
    !today(player).challenges &&
    !seatOf(player) &&
    canReachAny(player);
  setBadge(player, CmdRedPointType.commontrail_godwar, Number(isWaiting));
}

function canReachAny(player: Player): boolean {
  const rank = rankOf(player);
  return rank !== -1 && rows('godwarTypeRef').rows.some(({ arenaRank }) => rank <= arenaRank);
}

function checkOpen(player: Player): void {
  if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.ZHAN_SHEN_DIAN)) refuse('功能未开启');
}

// ---- Who sits where

function hallOf(player: Player): Record<number, Seat> {
  // The first call for a server fills its hall; later calls return the same object, and takeSeat
  // changes it in place.
  const { ofServers } = halls(player.world);
  ofServers[player.serverId] ??= firstHall(player);
  return ofServers[player.serverId]!;
}

function firstHall(player: Player): Record<number, Seat> {
  enrolPeople(player);
  const best = fightersOf(player).filter(isPerson);
  const hall: Record<number, Seat> = {};
  for (const { refId } of rows('godwarRef').rows) {
    // Seats 2, 4 and 5 go to the first, second and third person among the fighters. For other
    // seats indexOf gives -1, which finds nobody and leaves them empty, as does a lack of people.
    const person = best[seatsOfPeople.indexOf(refId)];
    hall[refId] = { holder: person && { id: person.id, grow: 1 }, victories: [] };
  }
  return hall;
}

/** The seat that a player holds: a row of `godwarRef`. */
function seatOf(player: Player): number | undefined {
  const seats = Object.entries(hallOf(player));
  const own = seats.find(([, { holder }]) => holder?.id === player.id);
  // Object.entries turns the refId into text, so it has to become a number again before it is
  // compared with a row.
  return own && Number(own[0]);
}

function seatInfo(player: Player, refId: number) {
  const { holder } = hallOf(player)[refId];
  const person = holder && player.world.findPlayer(holder.id);
  return { info: person && playerCard(person).info, grow: holder?.grow ?? 0, refId };
}

/** Nobody holds two: his old one goes back to its keeper. */
function takeSeat(player: Player, { stageRefId, battleId }: { stageRefId: number; battleId: string }): void {
  const { world, role, id } = player;
  const hall = hallOf(player);
  const { refId, type } = getRow('godwarRef', stageRefId, 'stageRefId');
  const { grow } = challenges(player);
  // The old seat has to be looked up and emptied before the new one is filled, or the search could
  // come upon the new seat instead.
  const old = seatOf(player);
  if (old) hall[old].holder = undefined;
  const { victories } = hall[refId];
  victories.unshift({ id, grow, power: role.power, time: world.seconds, battleId });
  // Cuts off the oldest: 21 entries become 20. Without Math.min a short list would be stretched
  // with holes.
  victories.length = Math.min(victories.length, victoriesKept);
  hall[refId].holder = { id, grow };
  const news = `${escapeMarkup(role.nickname)}登临战神殿，受封“${titles[type - 1]}”！`;
  announce(player, news, CmdChatChannel.System, CmdChatChannel.Rolling);
}

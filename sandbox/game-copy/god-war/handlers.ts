/*
 * Lets players attack the seats of the hall and shows who holds them. A challenge passes `check`,
 * which stores the cooldown and the chosen evolutions, then meets the army from `defendersOf`, and
 * a victory hands the seat over in `ended`. The seat changes at once, but the chat news waits in
 * the player's state until the replay is over. After requests, missed attacks of bots are
 * simulated first, so the badge reflects the current holders.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { CmdChatChannel, CmdRedPointType } from '#app/generated/enums';
import { escapeMarkup } from '#platform/text/markup';
import { rankOf } from '#sandbox/arena/standings';
import type { BattleKinds } from '#sandbox/battle/battle-kinds';
import { isWon } from '#sandbox/battle/challenge';
import { dailyState, playerState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows, settingOf } from '#sandbox/core/tables';
import { announce } from '#sandbox/people/chat';
import { playerCard } from '#sandbox/people/player-card';
import { setBadge } from '#sandbox/red-dot/badges';
import { defendersOf, hallOf, seatOf, simulateGodWar, takeSeat, titleOf } from './god-war';

/** Numbers of evolutions that players can choose for an opponent. */
const counts = [1, 5, 10];

interface News {
  text: string;
  /** End of the replay, in milliseconds. */
  time: number;
}

/**
 * `next` is the second from which the player may challenge again. `grow` carries the chosen
 * evolutions from `check` to `ended`, which gets just the report.
 */
const challenges = playerState('god war', () => ({ next: 0, grow: 0, news: undefined as News | undefined }));
/**
 * Counted for the badge alone. The cooldown is what limits challenges.
 */
const today = dailyState('god war today', () => ({ challenges: 0 }));

export const battles: BattleKinds = {
  [enumBattleType.wargod]: {
    team: FormationType.main,
    // The winner takes the seat at once, so that no other player can take it during the replay.
    endsAtOnce: true,

    // Writes its state after the last refusal, so a refused attempt costs no cooldown.
    check(player, { stageRefId }, { godwarGrow }) {
      checkOpen(player);
      const { refId, type } = getRow('godwarRef', stageRefId, 'stageRefId');
      const own = seatOf(player);
      const rank = rankOf(player);
      if (!counts.includes(godwarGrow)) refuse('进化次数错误');
      // With a pause of 600 seconds, a challenge at second 1000 sets `next` to 1600: second 1599
      // is refused, 1600 is allowed.
      if (challenges(player).next > player.world.seconds) refuse('挑战次数恢复中');
      // A rank of -1 means unranked. It needs its own test, because -1 would pass the comparison
      // with `arenaRank`.
      if (rank === -1 || rank > getRow('godwarTypeRef', type).arenaRank) refuse('擂台排名未达要求');
      if (own === refId) refuse('主公已坐镇此座');
      // A lower `type` is a higher title. A holder of type 2 may attack types 1 and 2 but not 3.
      if (own && getRow('godwarRef', own).type < type) refuse('已有神殿称谓，不可挑战低级称谓');
      const cooldown = settingOf('godwarConfigRef', 'challengePause');
      Object.assign(challenges(player), { next: player.world.seconds + cooldown, grow: godwarGrow });
      today(player).challenges++;
    },

    // The chosen evolutions add to those of the holder: 5 from the holder and 10 chosen multiply
    // the seat's gains by 15.
    enemies: (player, { stageRefId }, { godwarGrow }) => defendersOf(player, stageRefId, godwarGrow),
    reward: (_player, { reward = [] }) => reward,

    ended(player, report) {
      // After a defeat the seat stays as it is, and the cooldown from `check` remains.
      if (!isWon(player, report)) return;
      // `takeSeat` reads `grow` from this state. The state has no `time`, so the victory is dated
      // now.
      takeSeat(player, report, challenges(player));
      const title = titleOf(getRow('godwarRef', report.stageRefId, 'stageRefId').type);
      const text = `${escapeMarkup(player.role.nickname)}登临战神殿，受封“${title}”！`;
      challenges(player).news = { text, time: Number(report.battleEndTime) };
    },
  },
};

export default handlers({
  CmdGodwarInfoReqMsg(player) {
    checkOpen(player);
    const infoList = rows('godwarRef').rows.map(({ refId }) => seatInfo(player, refId));
    // The moment at which the cooldown ends, not the seconds left.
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
        // Victories of players who can't be found any more are left out. The order stays latest
        // first.
        const winner = player.world.findPlayer(id);
        return winner ? { target: playerCard(winner).info, pow: power, time, battleId, grow, refId } : [];
      }),
    };
  },
});

/** Lights the badge for players who could take a seat and haven't tried today. */
export function afterRequest(player: Player): void {
  const isOpen = isFunctionOpen(player, eCARD_FUNCTION_TYPE.ZHAN_SHEN_DIAN);
  // Has to come before `seatOf` below, since a bot may take the player's seat here.
  if (isOpen) simulateGodWar(player);
  announceNews(player);
  const isWaiting = isOpen && !today(player).challenges && !seatOf(player) && canReachAny(player);
  setBadge(player, CmdRedPointType.commontrail_godwar, Number(isWaiting));
}

/** Announces a new holder in the chat when the replay is over. */
function announceNews(player: Player): void {
  const state = challenges(player);
  // Compared after each request, so the news appears with the player's first request at or after
  // the end of the replay.
  if (!state.news || state.news.time > player.world.now) return;
  announce(player, state.news.text, CmdChatChannel.System, CmdChatChannel.Rolling);
  // Cleared so that the news is announced once.
  state.news = undefined;
}

function canReachAny(player: Player): boolean {
  const rank = rankOf(player);
  // One type within reach is enough, so the type with the largest `arenaRank` decides.
  return rank !== -1 && rows('godwarTypeRef').rows.some(({ arenaRank }) => rank <= arenaRank);
}

function checkOpen(player: Player): void {
  if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.ZHAN_SHEN_DIAN)) refuse('功能未开启');
}

function seatInfo(player: Player, refId: number) {
  const { holder } = hallOf(player)[refId];
  // The holder may be a player as well as a bot. Without a holder the info stays undefined and
  // `grow` is 0, which stands for the guard.
  const bot = holder && player.world.findPlayer(holder.id);
  return { info: bot && playerCard(bot).info, grow: holder?.grow ?? 0, refId };
}

/*
 * Connects the tournaments to the server's requests and to the buttons of events. Nearly every
 * request comes in two variants that share one answer function: the plain one passes the player's
 * server as scope, the one with `CS` passes `allServers`. After requests, `afterRequest` advances
 * the tournaments that concern the player and then updates their buttons. No state is kept here:
 * buttons are derived from the calendar each time.
 */
import { hour } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import { handlers } from '#sandbox/core/rules';
import { encode } from '#sandbox/core/wire';
import type { Display, Displays } from '#sandbox/events/activities';
import { updateChangedDisplay } from '#sandbox/events/displays';
import {
  computerHeroes,
  guessInfo,
  homePage,
  knockout,
  ownMatch,
  ownMatches,
  ranking,
  stageInfo,
  wager,
} from './answers';
import { tournamentData } from './bets';
import { allServers, type ServerScope, stageAt } from './calendar';
import { advanceTournament, isOpenFor } from './season';

/** Time before the next season for which its button is already displayed. */
const previewTime = 36 * hour;

export function afterRequest(player: Player): void {
  for (const [name, scope] of [
    ['jiuzhouzhulu', player.serverId],
    ['jiuzhouzhulucs', allServers],
  ] as const) {
    const isOpen = isOpenFor(player, scope);
    // Viewers below the required level advance the tournament as well, since they get its
    // broadcasts. They have no button to update.
    if (isOpen || tournamentData(player).watched === scope) advanceTournament(player.world, scope);
    if (isOpen) updateChangedDisplay(player, name);
  }
}

export const displays: Displays = {
  jiuzhouzhulu: player => button(player, player.serverId),
  jiuzhouzhulucs: player => button(player, allServers),
};

function button(player: Player, scope: ServerScope): Display | undefined {
  const { now } = player.world;
  const { round, seasonBegins, seasonEnds, nextSeason } = stageAt(scope, now);
  // Between seasons the button is hidden until 36 hours before the next one: with 40 hours left
  // there is none, with 30 there is.
  if (!isOpenFor(player, scope) || (!round && nextSeason - now > previewTime)) return undefined;
  const [opening, running] = [1, 2];
  // During a season the times span the season itself. Before it, they span the break, so `endTime`
  // is the moment when the next season begins.
  const status = round
    ? [{ status: running, beginTime: seasonBegins, endTime: seasonEnds }]
    : [{ status: opening, beginTime: seasonEnds, endTime: nextSeason }];
  const message = encode('CmdJiuZhouAllIconStatus', { status });
  return { extend: { clazzName: 'CmdJiuZhouAllIconStatus', message } };
}

export default handlers({
  CmdJiuZhouHomePageReqMsg: player => homePage(player, player.serverId),
  CmdJiuZhouHomePageCSReqMsg: player => homePage(player, allServers),
  CmdJiuZhouStageInfoReqMsg: player => ({ ...stageInfo(player, player.serverId), isEnd: 0 }),
  CmdJiuZhouStageInfoCSReqMsg: player => stageInfo(player, allServers),
  CmdJiuZhouMyGroupReqMsg: player => ownMatch(player, player.serverId),
  CmdJiuZhouMyGroupCSReqMsg: player => ownMatch(player, allServers),
  CmdJiuZhouGuessInfoReqMsg: player => guessInfo(player, player.serverId),
  CmdJiuZhouGuessInfoCSReqMsg: player => guessInfo(player, allServers),
  CmdJiuZhouWagerReqMsg: (player, { playerId, number }) => wager(player, player.serverId, playerId, number),
  // Unlike the variant for one server, this one doesn't return the result of the bet.
  CmdJiuZhouWagerCSReqMsg(player, { playerId, number }) {
    wager(player, allServers, playerId, number);
  },
  // `id` is the number of the group, counted from 1.
  CmdJiuZhouKnockoutReqMsg: (player, { round, id }) => knockout(player, player.serverId, round, id),
  CmdJiuZhouKnockoutCSReqMsg: (player, { round, id }) => knockout(player, allServers, round, id),
  CmdJiuZhouBattleInfoReqMsg: player => ownMatches(player, player.serverId),
  CmdJiuZhouBattleInfoCSReqMsg: player => ownMatches(player, allServers),
  CmdJiuZhouRankReqMsg: player => ranking(player, player.serverId),
  CmdJiuZhouRankCSReqMsg: player => ranking(player, allServers),
  // `refId` is an index in the table `jiuZhouAiRef`. Both variants give the same answer, as these
  // armies don't depend on the scope.
  CmdJiuZhouAiMonsterReqMsg: (_player, { refId }) => computerHeroes(refId),
  CmdJiuZhouAiMonsterCSReqMsg: (_player, { refId }) => computerHeroes(refId),
});

/*
 * Shows the betting dialog for the left player of the current match. Name and odds come from the
 * server's own reply, so they fit the match that the model loads in prepare.
 */
import { DI } from '#app/controller/di';
import { screenExample } from '#design/example';
import { ArenaJiuZhouGuessBet } from '#features/arena/tournament/arena-jiu-zhou-guess-bet';
import { client, prepareTournament } from './example-tournament';

/**
 * This reply only supplies the typical data; the model sends its own request below.
 */
const { cmdJiuZhouGroupGuess } = client.ask('CmdJiuZhouGuessInfoReqMsg', { sign: true });
const { leftId, leftName, leftOdds } = cmdJiuZhouGroupGuess!.cmdGamblingInfo!;

export default screenExample(ArenaJiuZhouGuessBet, {
  // The server must be active before the model asks; the reply isn't awaited.
  prepare() {
    prepareTournament();
    void DI.ModelMgr.ModelArenaJiuZhou.CmdJiuZhouGuessInfoReqMsg();
  },
  typical: { playerId: leftId, playerName: leftName, odds: leftOdds },
});

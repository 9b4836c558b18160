/*
 * Shows the results of the last season, taken from a real reply of the tournament server instead
 * of written by hand.
 */
import { screenExample } from '#design/example';
import { ArenaJiuZhouLastComplete } from '#features/arena/tournament/honours';
import { client, prepareTournament } from './example-tournament';

/**
 * Asked on load, directly through the client, so the data is there before prepare runs.
 */
const { cmdJiuZhouLastInfo } = client.ask('CmdJiuZhouHomePageReqMsg');

export default screenExample(ArenaJiuZhouLastComplete, {
  prepare: prepareTournament,
  typical: cmdJiuZhouLastInfo!,
});

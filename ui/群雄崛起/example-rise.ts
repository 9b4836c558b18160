/*
 * Prepares one in-process server while the module loads, through top-level await; prepareRise
 * afterwards only activates it.
 */
import { risePoints } from '#ref/shared/qxjq-goods';
import { rulesOf } from '#sandbox/core/rules-of';
import { offersOfKind } from '#sandbox/economy/offers';
import { countAction } from '#sandbox/task/actions';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({
  rules: await rulesOf('qxjq'),
  // The clock stands still. Months count from zero, so 0 is January.
  now: () => Date.UTC(2027, 0, 20, 4),
});
const { player, world } = server.client;

/** In the middle of a season. The player owns the pass and has claimable tasks. */
player.gain({ refId: risePoints, number: 2000 });
// The id follows the round that the server reports: round 3 would give 1,701,003.
offersOfKind(player, 'RiseOfHero').recordPurchase(
  1_701_000 + server.client.ask('CmdRiseOfHeroInfoReqMsg').round,
);
countAction(player, 'CmdMonsterLevelUpReqMsg', 5);
countAction(player, 'CmdSummonTenTimesReqMsg', 1);
world.flush();

export const prepareRise = (): void => server.activate();

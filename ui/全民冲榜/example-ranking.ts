/*
 * Opens an in-process server at a fixed time and counts a recharge of 680 for its player, once per
 * module load. `prepareRanking` activates that same server.
 */
import { rulesOf } from '#sandbox/core/rules-of';
import { countAction } from '#sandbox/task/actions';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({
  rules: await rulesOf('recharge-rank', 'rank', 'people'),
  now: () => Date.UTC(2027, 0, 7, 4),
});
countAction(server.client.player, 'recharge', 680);
server.client.world.flush();

export const prepareRanking = (): void => server.activate();

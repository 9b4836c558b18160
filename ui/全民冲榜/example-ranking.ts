import { rulesOf } from '#sandbox/core/rules-of';
import { countAction } from '#sandbox/task/actions';
import { InProcessServer } from '#test/net/in-process-server';

const line = await InProcessServer.open({
  rules: await rulesOf('recharge-rank', 'rank', 'people'),
  now: () => Date.UTC(2027, 0, 7, 4),
});
countAction(line.client.player, 'recharge', 680);
line.client.world.flush();

export const prepareRanking = (): void => line.takeOver();

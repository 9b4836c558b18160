import { rulesOf } from '#sandbox/core/rules-of';
import { countAction } from '#sandbox/task/actions';
import { DirectLine } from '#test/net/direct-line';

const line = await DirectLine.open({
  rules: await rulesOf('recharge-rank', 'rank', 'people'),
  now: () => Date.UTC(2027, 0, 7, 4),
});
countAction(line.client.player, 'recharge', 680);
line.client.world.flush();

export const prepareRanking = (): void => line.takeOver();

import { rulesOf } from '#sandbox/core/rules-of';
import { countDeed } from '#sandbox/task/deeds';
import { DirectLine } from '#test/net/direct-line';

const line = await DirectLine.open({
  rules: await rulesOf('recharge-rank', 'rank', 'people'),
  now: () => Date.UTC(2027, 0, 7, 4),
});
countDeed(line.client.player, 'recharge', 680);
line.client.world.settle();

export const prepareRanking = (): void => line.takeOver();

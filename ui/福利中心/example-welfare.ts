import { type OpenedExample, screenExample } from '#design/example';
import { welfareTabs } from '#features/welfareCenter/welfare-tabs';
import type { ParamsOf, ProxyClass } from '#framework/ui/ui-base-proxy';
import { rulesOf } from '#sandbox/core/rules-of';
import { countAction } from '#sandbox/task/actions';
import { InProcessServer } from '#test/net/in-process-server';

const day = 86_400_000;
const [hebeiToken, blessing, weekCard] = [201350, 201354, 10_001];

/** A Wednesday. The server is a month old, and the first kind of tasks runs for the second time. */
let now = Date.UTC(2027, 0, 13, 4);
const server = await InProcessServer.open({
  rules: await rulesOf('welfare-center', 'people', 'shop', 'rank'),
  now: () => now,
});
const { client } = server;
const { player, world } = client;
Object.assign(player.role, { level: 38, vipLevel: 4, diamond: 36_800 });
player.gain([
  { refId: hebeiToken, number: 46 },
  { refId: blessing, number: 20 },
]);
world.flush();

/** The player has signed in every day until Sunday, used quick battles and claimed most rewards. */
client.send('CmdWeekCardActiveReqMsg', { refId: weekCard });
for (const today of [1, 2, 3, 4]) {
  client.send('CmdMonthSigninReqMsg', { type: 1, refId: 100 + today, signType: 1 });
  countAction(player, 'CmdFastMainReqMsg', 2);
  now += day;
}
client.send('CmdStartWorkRewardReqMsg', { refId: 1 });
client.send('CmdTaskTakeRewardReqMsg', { taskRefId: 19_001 });
for (let draw = 0; draw < 12; draw++) client.send('CmdWeekendCarpDrawReqMsg');
export const blessings = client.ask('CmdWeekendCarpRecordReqMsg').record;

export const prepareWelfare = (): void => server.activate();

/** Example of a page in the welfare centre. */
export function pageExample(page: ProxyClass): OpenedExample {
  const data = welfareTabs.find(({ cls }) => cls === page)!;
  return screenExample(page, {
    prepare: prepareWelfare,
    typical: { data } as ParamsOf<InstanceType<ProxyClass>>,
  });
}

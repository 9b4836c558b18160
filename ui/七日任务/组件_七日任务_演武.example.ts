import { DI } from '#app/controller/di';
import { screenExample } from '#design/example';
import { SevenManeuver } from '#features/activity/seven-days/maneuver';
import { rulesOf } from '#sandbox/core/rules-of';
import { countAction } from '#sandbox/task/actions';
import { InProcessServer } from '#test/net/in-process-server';

let now = Date.UTC(2027, 0, 4, 2);

const server = await InProcessServer.open({ rules: await rulesOf('activity/seven-days'), now: () => now });

/** This event begins after the first seven days. */
now += 10.4 * 86_400_000;
const { client } = server;
client.player.role.level = 34;
countAction(client.player, 'CmdSummonTenTimesReqMsg', 2);
client.ask('CmdHeartBeatReqMsg');

/** Shows the same design as 七日目标, on its other page. */
export default screenExample(SevenManeuver, {
  prepare() {
    server.activate();
    void DI.ModelMgr.ModelAct.requestSevenDayManeuverInfo(1);
  },
  typical: undefined,
});

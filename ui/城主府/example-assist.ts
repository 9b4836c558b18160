import { DI } from '#app/controller/di';
import { countDeed } from '../../sandbox/deeds';
import { rulesOf } from '../../sandbox/rules-of';
import { DirectLine } from '../../test/net/direct-line';

const line = await DirectLine.open({ rules: await rulesOf('lord', 'shop', 'friend', 'equip') });
const { client } = line;
const { player, world } = client;
await DI.ModelMgr.ModelRedDot.afterEnterGame();
await DI.ModelMgr.ModelRechargeFund.enter();

/** A lord whose adviser has come far, on a busy day. */
player.role.level = 46;
player.gain([
  { refId: 1500022, number: 6 },
  { refId: 1500023, number: 620 },
]);
countDeed(player, 'CmdSummonOnceReqMsg', 3);
countDeed(player, 'CmdMainTakeRewardReqMsg', 1);
world.settle();

/** Lets the client know of him, and the server answer what screens ask for. */
export function prepareAssist(): void {
  DI.CacheMgr.clearAll();
  DI.ModelMgr.ModelTime.setServerTimeByPlayerEnter(world.now);
  DI.Net.send = async request => line.answer(request);
  client.send('CmdPlayerDataReqMsg');
  line.receive();
}

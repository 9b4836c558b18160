/*
 * Shows the DouYinScene screen on a server of its own. The rules are those of
 * dou-yin-add-short-cut, and every account is made to count as a channel account before the screen
 * opens.
 */
import { DI } from '#app/controller/di';
import { screenExample } from '#design/example';
import { DouYinScene } from '#features/douYinAddShortCut/dou-yin-scene';
import { rulesOf } from '#sandbox/core/rules-of';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({ rules: await rulesOf('dou-yin-add-short-cut') });
await DI.SDKMgr.createSDK('OstraSDK');
// Pretend that the account comes from a channel.
server.client.world.accounts.isChannelAccount = () => true;

export default screenExample(DouYinScene, { prepare: () => server.activate(), typical: undefined });

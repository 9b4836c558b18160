/*
 * Shows the DouYinAddShortCut screen on a server of its own. The server is opened and the SDK
 * created on import, before the example can activate it.
 */
import { DI } from '#app/controller/di';
import { screenExample } from '#design/example';
import { DouYinAddShortCut } from '#features/douYinAddShortCut/dou-yin-add-short-cut';
import { rulesOf } from '#sandbox/core/rules-of';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({ rules: await rulesOf('dou-yin-add-short-cut') });
await DI.SDKMgr.createSDK('OstraSDK');

export default screenExample(DouYinAddShortCut, { prepare: () => server.activate(), typical: undefined });

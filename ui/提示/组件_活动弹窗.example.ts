/*
 * Shows NeiZhiDialog with a made-up piece of event news. The server and SDK are created once, on
 * load; each preparation activates the server and puts the news into the shared ModelNeiZhiTips
 * instance, because the dialog gets no typical data.
 */
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { ModelNeiZhiTips } from '#app/game/tip/model-nei-zhi-tips';
import { NeiZhiDialog } from '#app/game/tip/nei-zhi-dialog';
import { screenExample } from '#design/example';
import { rulesOf } from '#sandbox/core/rules-of';
import { runOfType } from '#sandbox/events/runs';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({
  rules: await rulesOf('activity', 'events'),
  now: () => 1_800_000_000_000,
});
await DI.SDKMgr.createSDK('OstraSDK');

/**
 * The activity id comes from a run of type popup in the server's world, so the loaded event rules
 * must provide one; without it the module fails to load.
 */
const news = {
  activityId: runOfType(server.client.world, 'popup')!.id,
  jsonName: 'activityPopupRef',
  refId: eCARD_FUNCTION_TYPE.tongquexunfang,
  name: '铜雀寻芳',
  desc: '铜雀台上灯火通明，持令登台，可结识美人赵飞燕。',
};

export default screenExample(NeiZhiDialog, {
  prepare() {
    server.activate();
    ModelNeiZhiTips.instance.cmd = news;
  },
  typical: undefined,
});

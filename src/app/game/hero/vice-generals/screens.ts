import type { Screens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import { type Gear, gearTips } from '#app/game/bag/gear-tips';
import { type SplitKind, SplitProxy } from '#app/game/bag/split-panel';
import { splitBy } from '#app/game/bag/split-requests';
import { splitResult } from '#app/game/bag/split-result';
import { RequestAssistantMonsterSplit } from '#app/generated/requests';

const viceGenerals: SplitKind = {
  action: '分解',
  name: '副将',
  pieces: () =>
    DI.CacheMgr.getTlCmdAssistantMonsterVO()
      .filter(({ monsterUniqueId }) => !monsterUniqueId)
      .map(general => ({ refId: general.assistantMonsterRefId, id: general.assistantMonsterUniqueId })),
  split: assistantMonsterUniqueId => splitBy(new RequestAssistantMonsterSplit({ assistantMonsterUniqueId })),
};

class AssistantMonsterOneSplit extends SplitProxy {
  static override __cname = 'AssistantMonsterOneSplit';
  override readonly kind = viceGenerals;
}

const tips = gearTips(({ refId }: Gear) => refId);

const screens = {
  AssistantMonsterInfo: tips,
  /** Closes with the tips of items. */
  AssistantMonsterDebrisInfo: tips,
  showAssistantDebrisInfo: (fragment: Gear) => DI.CtrlMgr.CtrlBag.AssistantMonsterDebrisInfo.load(fragment),
  AssistantMonsterOneSplit,
  AssistantMonsterSplitInfo: splitResult,
};

export default { CtrlBag: screens };

declare module '#app/game/bag/ctrl-bag' {
  interface CtrlBag extends Screens<typeof screens> {}
}

/*
 * Registers the vice general screens with the controllers of the bag and of the heroes. The
 * declarations at the end take their types from the same two objects, so a screen added to
 * `forBag` or `forHeroes` is typed on its controller at once. Both split dialogs share one
 * description of what can be split and which request does it.
 */
import type { Screens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import { type SplitKind, SplitProxy } from '#app/game/bag/split-panel';
import { splitBy } from '#app/game/bag/split-requests';
import { splitResult } from '#app/game/bag/split-result';
import { RequestAssistantMonsterSplit } from '#app/generated/requests';
import type { Int64 } from '#framework/proto/int64';
import { AssistantMonsterBook } from './assistant-monster-book';
import { AssistantMonsterInfo } from './assistant-monster-info';
import { AssistantMonsterListPutOn } from './assistant-monster-list-put-on';
import { AssistantMonsterMain } from './assistant-monster-main';

const viceGenerals: SplitKind = {
  action: '分解',
  name: '副将',
  // Vice generals assigned to a hero are left out, so they cannot be picked for splitting. `id`
  // names the single copy, `refId` its kind.
  pieces: () =>
    DI.CacheMgr.getTlCmdAssistantMonsterVO()
      .filter(({ monsterUniqueId }) => !monsterUniqueId)
      .map(general => ({ refId: general.assistantMonsterRefId, id: general.assistantMonsterUniqueId })),
  split: assistantMonsterUniqueId => splitBy(new RequestAssistantMonsterSplit({ assistantMonsterUniqueId })),
};

class AssistantMonsterOneSplit extends SplitProxy {
  override readonly kind = viceGenerals;
}

/**
 * Differs from `AssistantMonsterOneSplit` in being opened with the id of one vice general, which
 * `chosen` turns into a selection of just that one.
 */
class AssistantMonsterSplit extends SplitProxy<Int64> {
  override readonly kind = viceGenerals;

  override chosen(id: Int64) {
    return [id];
  }
}

const forBag = {
  AssistantMonsterInfo,
  /** Fragments have no screen of their own. The item details show them and allow to compose them. */
  showAssistantDebrisInfo: ({ refId, isShowBtn }: { refId: number; isShowBtn?: boolean }) =>
    DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId: refId }, isShowBtn ? '宝石碎片' : '简略'),
  AssistantMonsterOneSplit,
  AssistantMonsterSplit,
  AssistantMonsterSplitInfo: splitResult,
};

const forHeroes = { AssistantMonsterMain, AssistantMonsterListPutOn, AssistantMonsterBook };

export default { CtrlBag: forBag, CtrlHero: forHeroes };

declare module '#app/game/bag/ctrl-bag' {
  interface CtrlBag extends Screens<typeof forBag> {}
}

declare module '#app/game/hero/ctrl-hero' {
  interface CtrlHero extends Screens<typeof forHeroes> {}
}

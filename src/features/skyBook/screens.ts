/*
 * Defines the dialogs that split or reset stratagems and adds them, along with the list of
 * attributes, to the controllers of the bag and the heroes. The split dialogs share one
 * description of their pieces, wording and request. The default export carries the values and the
 * module declarations add the matching types, both derived from the same two objects, so a new
 * screen needs an entry in one place.
 */
import type { Screens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import { type SplitKind, SplitProxy } from '#app/game/bag/split-panel';
import { splitOneByOne } from '#app/game/bag/split-requests';
import { splitResult } from '#app/game/bag/split-result';
import { RequestSkyBookPloyReset, RequestSkyBookPloySplit } from '#app/generated/requests';
import type { Int64 } from '#framework/proto/int64';
import { SkyBookFuMoAttr } from './sky-book-fu-mo-attr';
import { SkyBookPloyInfo } from './stratagems/ploy-info';

const stratagems: SplitKind = {
  action: '分解',
  name: '奇策',
  // Stratagems in use are left out, so they aren't offered. `id` tells apart copies that share a
  // refId.
  pieces: () =>
    DI.CacheMgr.getTlCmdSkyBookPloyVO()
      .filter(({ use }) => !use)
      .map(({ refId, uniqueId }) => ({ refId, id: uniqueId })),
  split: splitOneByOne(ployUniqueId => new RequestSkyBookPloySplit({ ployUniqueId })),
};

class SkyBookQuickSplit extends SplitProxy {
  override readonly kind = stratagems;
}

class SkyBookOneSplit extends SplitProxy<Int64> {
  override readonly kind = stratagems;

  /**
   * Selects just the stratagem whose id is passed in.
   */
  override chosen(id: Int64) {
    return [id];
  }
}

class SkyBookReset extends SkyBookOneSplit {
  /**
   * Replaces the wording and the request; `pieces` comes from the spread, so stratagems in use are
   * left out here too.
   */
  override readonly kind = {
    ...stratagems,
    action: '重置',
    split: splitOneByOne(ployUniqueId => new RequestSkyBookPloyReset({ ployUniqueId })),
  };
}

const forBag = {
  skyBootkSkillInfo: SkyBookPloyInfo,
  skyBookOneSplit: SkyBookOneSplit,
  skyBookQuickSplit: SkyBookQuickSplit,
  skyBookSplitInfo: splitResult,
  skyBookReset: SkyBookReset,
};

const forHeroes = {
  _skyBookFuMoAttr: SkyBookFuMoAttr,
  openLayerSkyBookFuMoAttr: () => DI.CtrlMgr.CtrlHero._skyBookFuMoAttr.load(),
};

export default { CtrlBag: forBag, CtrlHero: forHeroes };

declare module '#app/game/bag/ctrl-bag' {
  interface CtrlBag extends Screens<typeof forBag> {}
}

declare module '#app/game/hero/ctrl-hero' {
  interface CtrlHero extends Screens<typeof forHeroes> {}
}

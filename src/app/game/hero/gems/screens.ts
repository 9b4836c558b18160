/*
 * Assembles the gem screens for the controllers of the bag and of the heroes, and defines the two
 * panels for splitting gems. Both panels share one `SplitKind`, which supplies the gems on offer
 * and sends the requests. The declarations at the end take their types from the same objects as
 * the default export, so a screen added to an object is typed on its controller too.
 */
import type { Screens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { type SplitKind, SplitProxy } from '#app/game/bag/split-panel';
import { splitOneByOne } from '#app/game/bag/split-requests';
import { RequestGemstoneResolve } from '#app/generated/requests';
import type { Int64 } from '#framework/proto/int64';
import { BagGemInfo } from './bag-gem-info';
import { HeroGemBuffList } from './combination-list';
import { HeroGemConvert } from './gem-convert';
import { HeroGemList } from './gem-list';
import { HeroGemMain } from './gem-main';
import { HeroGemSlotRecast } from './gem-recast';
import { HeroGemReset } from './gem-reset';

const split = splitOneByOne(gemstoneUniqueId => new RequestGemstoneResolve({ gemstoneUniqueId }));

const gems: SplitKind = {
  action: '分解',
  name: '宝石',
  // Gems with a hero's id are worn and must not be offered for splitting.
  pieces: () =>
    DI.CacheMgr.getTlCmdGemstoneVO()
      .filter(({ monsterUniqueId }) => !monsterUniqueId)
      .map(gem => ({ refId: gem.gemstoneRefId, id: gem.gemstoneUniqueId })),
  async split(ids) {
    // Here `split` is the constant above, not this method, so there is no recursion. The event
    // follows the awaited requests; if they reject, it isn't sent.
    const goods = await split(ids);
    DI.DIEvent.dispatchEvent(DIEventType.GEM_SPLIT_CB);
    return goods;
  },
};

class BagGemOneSplit extends SplitProxy {
  override readonly kind = gems;
}

class BagGemSplit extends SplitProxy<{ gemUid: Int64 }> {
  override readonly kind = gems;

  override chosen({ gemUid }: { gemUid: Int64 }) {
    return [gemUid];
  }
}

const ofBag = { BagGemInfo, BagGemOneSplit, BagGemSplit };

const ofHeroes = {
  HeroGemMain,
  HeroGemList,
  HeroGemConvert,
  HeroGemReset,
  HeroGemSlotRecast,
  HeroGemBuffList,
};

export default { CtrlBag: ofBag, CtrlHero: ofHeroes };

declare module '#app/game/bag/ctrl-bag' {
  interface CtrlBag extends Screens<typeof ofBag> {}
}

declare module '#app/game/hero/ctrl-hero' {
  interface CtrlHero extends Screens<typeof ofHeroes> {}
}

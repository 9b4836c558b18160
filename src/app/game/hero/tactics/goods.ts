/*
 * Supplies the bag and item widgets with counts, skills and the use action of TACTICS goods.
 * Counts come from the cached records, skills from `tacticsRef`, so a book that isn't cached has
 * an undefined count.
 */
import { DI } from '#app/controller/di';
import type { GoodsKinds } from '#app/widgets/goods/goods-kind';

export const kinds: GoodsKinds = {
  TACTICS: {
    count: refId => DI.CacheMgr.getCmdTacticsVO(refId)?.number,
    skills: refId => DI.Ref.RefMgrtacticsRef.getRef('refId', refId)?.skillId,
    amongItems: () =>
      DI.CacheMgr.getTlCmdTacticsVO()
        .filter(({ number }) => number > 0)
        .map(book => ({ itemRefId: book.refId, count: book.number, lock: false, new: book.new })),
    tips: '战法道具',
    use() {
      DI.CtrlMgr.CtrlHero.heroMain.load();
      return true;
    },
  },
};

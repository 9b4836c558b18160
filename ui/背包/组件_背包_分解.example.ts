/*
 * Shows the dialog for dismantling ornaments with thirty made-up pieces, passing three of their
 * ids or all of them.
 */
import { DI } from '#app/controller/di';
import { Item } from '#app/enum/goods';
import { BagDecorationSplit } from '#app/game/hero/ornaments/screens';
import { screenExample } from '#design/example';
import { prepareGoods } from './example-player';

const { commonVoucher, ascensionPill, goldChest, experienceChest, campaignChest } = Item;

/** Placeholders for gear. */
const goods = [commonVoucher, ascensionPill, goldChest, experienceChest, campaignChest, 200009];

/**
 * Ids start at 1, so ids(3) gives 1, 2, 3 and matches the first pieces below.
 */
function ids(count: number): number[] {
  return Array.from({ length: count }, (_, index) => index + 1);
}

export default screenExample(BagDecorationSplit, {
  prepare: () => {
    prepareGoods();
    // The remainder cycles through the six goods: id 1 takes the second, id 6 the first.
    const pieces = ids(30).map(id => ({ id, refId: goods[id % goods.length], monsterUniqueId: 0 }));
    DI.CacheMgr.getTlCmdDecorationVO = () => pieces as never;
  },
  typical: ids(3),
  fullest: ids(30),
});

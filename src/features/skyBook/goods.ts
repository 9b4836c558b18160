/*
 * Tells the bag and the goods widgets how to treat stratagems: how a cell looks, what a tap opens,
 * and which ones the bag page lists. The page's contents and its badge for new goods share one
 * filter, so a stratagem in use appears in neither.
 */
import { DI } from '#app/controller/di';
import { BAG_CLASSIFY_TYPE } from '#app/enum/goods';
import type { ListsOf } from '#app/game/bag/inventory/bag-lists';
import type { BagPages } from '#app/game/bag/main/bag-page';
import { BagPageName } from '#app/game/bag/main/bag-page-name';
import type { GoodsKinds } from '#app/widgets/goods/goods-kind';

export const kinds: GoodsKinds = {
  SKYBOOKPLOY: {
    cell: 'skybook',
    isNameless: true,
    isSilent: true,
    // Takes the skills of star 0, since only the id is known here.
    skills: refId => DI.Ref.RefMgrskyBookPloyRef.getRef('refId', refId)?.skill[0],
    show: (widget, { refId, count, goods: { star } }) => widget.updateByRefId(refId, count, star),
    // An owned stratagem is opened by its unique id. `showDetails` has no owned record to point to
    // and passes the id and star instead.
    open: ({ goods: { uniqueId = 0 } }) => DI.CtrlMgr.CtrlBag.skyBootkSkillInfo.load(uniqueId),
    showDetails({ refId, star }) {
      const ploy = { type: 'item', refId, star };
      DI.CtrlMgr.CtrlBag.skyBootkSkillInfo.load(ploy);
    },
  },
};

export const lists = {
  [BAG_CLASSIFY_TYPE.BAG_CLASSIFY_SKYBOOKPLOY]: () =>
    DI.ModelMgr.ModelSkyBook.tlSkyBookPloy.filter(({ hadPutOn }) => !hadPutOn),
};

/**
 * Adds the list above to the bag's own type, so its key and element type are known wherever bag
 * lists are used.
 */
declare module '#app/game/bag/inventory/bag-lists' {
  interface BagLists extends ListsOf<typeof lists> {}
}

const unworn = lists[BAG_CLASSIFY_TYPE.BAG_CLASSIFY_SKYBOOKPLOY];

export const pages: BagPages = {
  [BagPageName.SkybookPloy]: {
    partOf: BagPageName.BaoWu,
    contents: unworn,
    hasStacks: true,
    maxInCell: 999,
    buttons: '天书奇策',
    actions: { 按钮_奇策_一键分解: () => DI.CtrlMgr.CtrlBag.skyBookQuickSplit.load() },
    newBadge: { name: 'RDBagSkyBookPloyNew', lists: () => [unworn()] },
  },
};

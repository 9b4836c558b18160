/*
 * Plugs runes into the shared handling of goods and the bag: how they are counted, described and
 * opened, what using a rune item does, and which runes the bag page shows. Taps lead on to
 * `CtrlRune`, `CtrlBag` or the compose controller, and the lists come from `ModelRune`. The bag
 * list and the bag page share one filter, so both leave out equipped runes.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { BAG_CLASSIFY_TYPE, BAG_ITEM_TYPE_CLICK } from '#app/enum/goods';
import type { ListsOf } from '#app/game/bag/inventory/bag-lists';
import type { BagEntry } from '#app/game/bag/main/bag-entry';
import type { BagPages } from '#app/game/bag/main/bag-page';
import { BagPageName } from '#app/game/bag/main/bag-page-name';
import { CmdLeftOrRightVO } from '#app/generated/enums';
import type { GoodsKinds, ItemEffects } from '#app/widgets/goods/goods-kind';
import type { Rune } from './rune';
import { RuneInfoType } from './rune-slot';

export const kinds: GoodsKinds = {
  RUNE: {
    isUnique: true,
    idNames: { uniqueId: 'runeUniqueId' },
    // Each rune is a record of its own, so owning three of a kind means three records. Equipped
    // runes count, too.
    count: refId => DI.CacheMgr.getTlCmdRuneVO().filter(({ runeRefId }) => runeRefId === refId).length,
    // An unknown id gives no row, and both texts then fall back to empty strings.
    text(refId) {
      const { possibleAttributes = '', possibleSkills = '' } =
        DI.Ref.RefMgrruneRef.getRef('refId', refId) ?? {};
      return `${possibleAttributes}\n\n${possibleSkills}`;
    },
    tips: '简略',
    // A unique id means a particular rune, which `openWonRune` looks up and reports if it is gone.
    // Without one there is just the kind of rune to describe.
    showDetails: ({ refId, uniqueId }) =>
      uniqueId
        ? DI.CtrlMgr.CtrlRune.openWonRune(uniqueId)
        : DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId: refId }, '简略'),
    show: (widget, { refId }) => widget.updateByRefId(refId),
    open: ({ goods }: BagEntry<Rune>) =>
      DI.CtrlMgr.CtrlRune.openRuneInfo(DI.CtrlMgr.CtrlBag.BagMain, {
        rune: goods,
        leftOrRight: CmdLeftOrRightVO.none,
        monsterUniqueId: null,
        type: RuneInfoType.inBag,
      }),
  },
};

export const effects: ItemEffects = {
  RUNE: {
    tapKind: BAG_ITEM_TYPE_CLICK.RUNE_ATTR_SELECT,
    // Returns whether the item leads to a rune. If its first effect has no `refId`, nothing opens
    // and the result is false.
    use(refId) {
      const [rune] = DI.ModelMgr.ModelBag.getRefByRefId(refId)?.effect ?? [];
      if (rune?.refId) DI.CtrlMgr.getCtrlCompose(compose => compose.openRuneSelect(refId, rune.refId));
      return !!rune?.refId;
    },
  },
};

export const lists = {
  [BAG_CLASSIFY_TYPE.BAG_CLASSIFY_RUNE]: () =>
    DI.ModelMgr.ModelRune.Runes.filter(({ hadPutOn }) => !hadPutOn),
};

declare module '#app/game/bag/inventory/bag-lists' {
  interface BagLists extends ListsOf<typeof lists> {}
}

/**
 * Used for the page's contents and its badge for new runes, so the two can't disagree about what
 * is unworn.
 */
const unworn = lists[BAG_CLASSIFY_TYPE.BAG_CLASSIFY_RUNE];

export const pages: BagPages = {
  [BagPageName.Rune]: {
    contents: unworn,
    changes: DIEventType.RUNE_LIST,
    buttons: '天命',
    actions: { 按钮_天命_一键分解: () => DI.CtrlMgr.CtrlBag.showRuneResolve() },
    newBadge: { name: 'RDBagRuneNew', lists: () => [unworn()] },
  },
};

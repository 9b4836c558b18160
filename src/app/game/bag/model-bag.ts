import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import type { BAG_CLASSIFY_TYPE, BAG_ITEM_TYPE, BAG_ITEM_TYPE_CLICK, ServerGoodsType } from '#app/enum/goods';
import type { CmdItemCompound, CmdItemUseReqMsg, CmdItemUseRspMsg, CmdItemVO } from '#app/generated/messages';
import {
  RequestItemCompound,
  RequestItemReadNew,
  RequestItemSale,
  RequestItemUse,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { goodsTables, rangeOfGoods } from '#app/ref/goods-ranges';
import type { Goods, GoodsRow } from '#app/ref/row-shapes';
import type { ItemRow } from '#app/ref/rows/bag';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { isBagRecord, type OwnedGoods } from '#app/widgets/goods/goods-identity';
import { aboutGoods, kindOfGoods, tapKindOfGoods } from '#app/widgets/goods/goods-kinds';
import { ResourceMgr } from '#engine/resource-mgr';
import type { Int64 } from '#framework/proto/int64';
import type { Body } from '#framework/proto/messages';
import type { UIObject } from '#platform/ui/ui-object';
import { type BagLists, bagList, itemsOf } from './inventory/bag-lists';
import { countGoods } from './inventory/goods-counts';
import { mergeRewards, type Reward } from './inventory/merge-rewards';
import { type ComposeInfo, canCompose, composeInfoOf } from './inventory/recipes';
import { SeenMarks } from './inventory/seen-marks';

/** Table row of any goods. Items have more columns, heroes and vice generals have a camp. */
export type AnyGoodsRow = GoodsRow & Partial<ItemRow> & { camp?: number };

/** State of an illusion that the player owns permanently. If an item would give it again, its value comes by mail. */
const permanentShape = { status: 3, endTime: 0 };

/**
 * Model of all goods: their kinds, the amounts that the player owns, and requests to use, sell or compose them.
 *
 * ```ts
 * const { ModelBag } = DI.ModelMgr;
 * label.text = `${DI.Ref.getItemNameById(refId)} ${ModelBag.getBagItemNum(refId)}`;
 * if (ModelBag.checkGoodsEnough(cost)) …
 * ```
 *
 * It stores no goods: every answer is read from the current server records. Screens that show amounts must listen to
 * changes of the records.
 */
export class ModelBag extends ModelBehavior {
  declare static readonly instance: ModelBag;

  /** New goods that the player has tapped on and the server doesn't know of yet. */
  readonly bagViewItemHadClickedNew = new SeenMarks();
  /** Heroes with an unclaimed reward in the codex. Set by the codex. */
  tlLgRefId: number[] | undefined;

  // ---- Kinds and table rows

  /** Kind of some goods. `undefined` for an unknown id. */
  checkTypeById(refId: number): BAG_ITEM_TYPE | undefined {
    return kindOfGoods(refId);
  }

  /** Server's kind of some goods, which differs from `BAG_ITEM_TYPE`. */
  checkServerTypeById(refId: number): ServerGoodsType | undefined {
    return rangeOfGoods(refId)?.serverKind;
  }

  /** Table row of any goods. Fragments return the row of the whole item. */
  getRefByRefId(refId: number): AnyGoodsRow | undefined {
    return DI.Ref.getGoodsRef(refId);
  }

  /** Kind of details that a tap on the goods opens. */
  getBagShowPanelItemInfo(refId: number): BAG_ITEM_TYPE_CLICK {
    return tapKindOfGoods(refId);
  }

  checkItemIsDebris(refId: number): boolean {
    return !!aboutGoods(refId).isDebris;
  }

  /** Whether this is a stackable item of the bag, not a piece of gear. */
  isCmdItemVo(goods: OwnedGoods): boolean {
    return isBagRecord(goods);
  }

  /** Path of the goods' icon. Empty if they have none. */
  getResIconById(refId: number): string {
    const row = DI.Ref.getGoodsRef(refId) ?? DI.Ref.RefMgrplayerResRef.getRef('refId', refId);
    return ResourceMgr.handlePath(row?.icon ?? '');
  }

  /** Shows the goods' icon. `scale` shrinks it to the size of icons beside amounts. */
  setResIcon(loader: UIObject, refId: number, scale = true): void {
    loader.icon = this.getResIconById(refId);
    if (scale) this.scaleIcon(loader);
  }

  scaleIcon(picture: UIObject): void {
    picture.scaleX = GameConsts.scaleIcon;
    picture.scaleY = GameConsts.scaleIcon;
  }

  /** Ids of all fragments of beauties. */
  getTlMeiRenSuiPianId(): number[] {
    return DI.Ref.findSetting('constantConfigRef', 'meirensuipian') ?? [];
  }

  /** Loads the tables of all kinds of goods. Screens can list `goodsTables()` in their `tables` instead. */
  async preloadBagRefs(): Promise<void> {
    await DI.Ref.preload(...goodsTables());
  }

  // ---- Owned goods

  /** Amount of these goods that the player owns. */
  getBagItemNum(refId: number): number {
    return countGoods(refId);
  }

  /** Total amount of several goods that the player owns. */
  getTlBagItemNum(refIds: readonly number[]): number {
    return refIds.reduce((sum, refId) => sum + countGoods(refId), 0);
  }

  /** Whether the player owns all of these goods. */
  checkGoodsEnough(goods: readonly Goods[] | undefined): boolean {
    return (goods ?? []).every(({ refId, number }) => countGoods(refId) >= number);
  }

  getBagOfCmdItem(refId: number): CmdItemVO | undefined {
    return DI.CacheMgr.getCmdItemVO(refId);
  }

  getTlCmdItemVoByType(kind: BAG_ITEM_TYPE): CmdItemVO[] {
    return itemsOf([kind]);
  }

  getTlCmdItemVoByTlType(kinds: readonly BAG_ITEM_TYPE[]): CmdItemVO[] {
    return itemsOf(kinds);
  }

  /** Goods on a page of the bag, in new arrays that the caller may change. */
  getBagDataByBagType<Page extends BAG_CLASSIFY_TYPE>(page: Page): BagLists[Page] {
    const found = bagList(page);
    if (!found) this.error('getBagDataByBagType 添加下该分页类型的逻辑 BagType：', page);
    return found ?? ([] as unknown as BagLists[Page]);
  }

  /** What can be composed from these goods, and how many times. */
  getComposeInfo(refId: number): ComposeInfo {
    return composeInfoOf(refId);
  }

  /** Whether the player has all ingredients of the recipe whose first ingredient is this item. */
  getCanComposeByVO(item: Pick<CmdItemVO, 'itemRefId' | 'count'>): boolean {
    return canCompose(item);
  }

  /** Adds up the amounts of equal goods. Heroes and other unique pieces keep an entry each. */
  concatGoods(rewards: readonly Reward[]): Reward[] {
    return mergeRewards(rewards);
  }

  // ---- New goods

  /** Records that the player has tapped on new goods. `CmdItemReadNewReqMsg` reports them. */
  addBagNewHadClick(goods: object): void {
    this.bagViewItemHadClickedNew.markSeen(goods);
  }

  searchBagNewHadClickByRefId(kind: ServerGoodsType, refId: number): boolean {
    return this.bagViewItemHadClickedNew.hasRefId(kind, refId);
  }

  searchBagNewHadClickByUnId(kind: ServerGoodsType, id: Int64): boolean {
    return this.bagViewItemHadClickedNew.hasId(kind, id);
  }

  /**
   * Reports to the server which new goods of a kind the player has tapped on. The answer clears the marks of all kinds.
   */
  async CmdItemReadNewReqMsg(type: ServerGoodsType, refId: number[], ids: Int64[]): Promise<void> {
    const body = { type, refId, ids };
    this.log('CmdItemReadNewReqMsg', body);
    const answer = await DI.Net.send(new RequestItemReadNew(body));
    if (!answer) {
      this.log('error');
      return;
    }
    this.log('CmdItemReadNewRspMsg', answer);
    this.bagViewItemHadClickedNew.clear();
  }

  // ---- Using, selling, composing. The server updates the records by itself.

  /** Uses an item and shows the reward. Returns `undefined` if the server refuses. */
  async reqUseItem(
    itemRefId: number,
    useCount: number,
    itemRewardRefId?: number,
    customBeadAttributeRefId?: number[],
    skillIds?: number[],
  ): Promise<true | undefined> {
    const body = { itemRefId, useCount, itemRewardRefId, customBeadAttributeRefId, skillIds };
    const answer = await sendOnce(new RequestItemUse(body));
    if (!answer) return undefined;
    showUse(answer);
    return true;
  }

  /** Uses an item without showing the reward: `success` does that. */
  static async requestUseItem(
    body: Body<CmdItemUseReqMsg>,
    caller: object,
    success?: (answer: CmdItemUseRspMsg) => void,
    failure?: () => void,
  ): Promise<void> {
    await sendOnce(new RequestItemUse(body, caller, success, failure));
  }

  /** Uses an item, shows the reward and closes the item's tips. */
  async requestUseItem(
    itemRefId: number,
    useCount: number,
    itemRewardRefId?: number,
    customBeadAttributeRefId?: number[],
    skillIds?: number[],
  ): Promise<void> {
    const [effect] = this.getRefByRefId(itemRefId)?.effect ?? [];
    const shape = effect && DI.CacheMgr.getCmdMagicCubeIllusionVO(effect.refId);
    // Read before the request, because the answer changes the record.
    const comesByMail = shape?.status === permanentShape.status && shape.endTime === permanentShape.endTime;
    const body = { itemRefId, useCount, itemRewardRefId, customBeadAttributeRefId, skillIds };
    await ModelBag.requestUseItem(body, this, answer => {
      if (comesByMail) DI.showTipFW('请查收邮件');
      else showUse(answer);
      DI.CtrlMgr.CtrlBag.hideTiemTips();
    });
  }

  /** Sells an item and shows `goods` as the reward. */
  async requestSellItem(itemRefId: number, saleCount: number, goods?: readonly Goods[]): Promise<void> {
    const answer = await DI.Net.send(new RequestItemSale({ itemRefId, saleCount }));
    if (!answer) {
      this.log('error');
      return;
    }
    this.log('[CmdItemSaleReqMsg]', answer);
    DI.CtrlMgr.CtrlBag.hideTiemTips();
    DI.CtrlMgr.CtrlBag.hidePanelItemSell();
    DI.CtrlMgr.CtrlTip.showRewardGet(goods);
  }

  /** Carries out recipes of `composeRef`. Returns `undefined` if the server refuses. */
  async requestComposeItem(list: readonly Body<CmdItemCompound>[]): Promise<true | undefined> {
    const answer = await sendOnce(new RequestItemCompound({ list }));
    if (!answer) {
      this.log('error');
      return undefined;
    }
    this.log('[CmdItemCompoundReqMsg]', answer);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
    DI.CtrlMgr.CtrlBag.hideTiemTips();
    DI.CtrlMgr.CtrlBag.hidePanelItemCompose();
    if (answer.heroGridFull) DI.showTipFW('武将格子已满！');
    return true;
  }
}

function showUse({ reward }: CmdItemUseRspMsg): void {
  DI.CtrlMgr.CtrlTip.showTipsUseSucess();
  DI.CtrlMgr.CtrlAudio.playSound('item');
  DI.CtrlMgr.CtrlTip.showRewardGet(reward?.tlCmdGoods);
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelBag: ModelBag;
  }
}

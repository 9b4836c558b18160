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

/** What the tables say about any goods. Of items they say more, and of heroes and vice generals their camp. */
export type AnyGoodsRow = GoodsRow & Partial<ItemRow> & { camp?: number };

/** A beast's other shape that its item would give once more: its goods then come by mail. */
const lastingShape = { status: 3, endTime: 0 };

/**
 * Knows all goods: what an id stands for, how much of it the player owns, and what he can do with it.
 *
 * ```ts
 * const { ModelBag } = DI.ModelMgr;
 * label.text = `${DI.Ref.getItemNameById(refId)} ${ModelBag.getBagItemNum(refId)}`;
 * if (ModelBag.checkGoodsEnough(cost)) …
 * ```
 *
 * It keeps no goods itself: all answers come from the server's records as they are at that moment. Who shows them
 * listens for the records to change.
 */
export class ModelBag extends ModelBehavior {
  declare static readonly instance: ModelBag;

  /** New goods that the player has looked at and the server doesn't know of yet. */
  readonly bagViewItemHadClickedNew = new SeenMarks();
  /** Heroes whose reward in the codex waits. The codex keeps them here. */
  tlLgRefId: number[] | undefined;

  // ---- What an id stands for

  /** The kind of some goods; nothing for an id that belongs to none. */
  checkTypeById(refId: number): BAG_ITEM_TYPE | undefined {
    return kindOfGoods(refId);
  }

  /** The same as the server counts it. */
  checkServerTypeById(refId: number): ServerGoodsType | undefined {
    return rangeOfGoods(refId)?.serverKind;
  }

  /** The row of any goods. A fragment has that of the whole thing. */
  getRefByRefId(refId: number): AnyGoodsRow | undefined {
    return DI.Ref.getGoodsRef(refId);
  }

  /** What a tap on the goods opens. */
  getBagShowPanelItemInfo(refId: number): BAG_ITEM_TYPE_CLICK {
    return tapKindOfGoods(refId);
  }

  checkItemIsDebris(refId: number): boolean {
    return !!aboutGoods(refId).isDebris;
  }

  /** Whether this is a record of the bag, not a piece of gear. */
  isCmdItemVo(goods: OwnedGoods): boolean {
    return isBagRecord(goods);
  }

  /** The path of the goods' picture, or an empty text. */
  getResIconById(refId: number): string {
    const row = DI.Ref.getGoodsRef(refId) ?? DI.Ref.RefMgrplayerResRef.getRef('refId', refId);
    return ResourceMgr.handlePath(row?.icon ?? '');
  }

  /** Shows the goods' picture, as small as pictures beside amounts are unless `scale` is off. */
  setResIcon(loader: UIObject, refId: number, scale = true): void {
    loader.icon = this.getResIconById(refId);
    if (scale) this.scaleIcon(loader);
  }

  scaleIcon(picture: UIObject): void {
    picture.scaleX = GameConsts.scaleIcon;
    picture.scaleY = GameConsts.scaleIcon;
  }

  /** The fragments of beauties. */
  getTlMeiRenSuiPianId(): number[] {
    return DI.Ref.findSetting('constantConfigRef', 'meirensuipian') ?? [];
  }

  /** Loads what tells about goods of every kind. Screens that show such have `goodsTables()` among their tables. */
  async preloadBagRefs(): Promise<void> {
    await DI.Ref.preload(...goodsTables());
  }

  // ---- What the player owns

  /** How much of some goods the player owns. */
  getBagItemNum(refId: number): number {
    return countGoods(refId);
  }

  /** How much he owns of several goods together. */
  getTlBagItemNum(refIds: readonly number[]): number {
    return refIds.reduce((sum, refId) => sum + countGoods(refId), 0);
  }

  /** Whether he owns all that something costs. */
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

  /** What lies on a page of the bag, in lists that the caller may sort and cut. */
  getBagDataByBagType<Page extends BAG_CLASSIFY_TYPE>(page: Page): BagLists[Page] {
    const found = bagList(page);
    if (!found) this.error('getBagDataByBagType 添加下该分页类型的逻辑 BagType：', page);
    return found ?? ([] as unknown as BagLists[Page]);
  }

  /** What can be made of some goods, and how often. */
  getComposeInfo(refId: number): ComposeInfo {
    return composeInfoOf(refId);
  }

  /** Whether a recipe that begins with these goods can be followed. */
  getCanComposeByVO(item: Pick<CmdItemVO, 'itemRefId' | 'count'>): boolean {
    return canCompose(item);
  }

  /** Every kind of goods once with all its amounts together. Heroes and other unique pieces stay apart. */
  concatGoods(rewards: readonly Reward[]): Reward[] {
    return mergeRewards(rewards);
  }

  // ---- New goods

  /** Notes new goods that the player has tapped. */
  addBagNewHadClick(goods: object): void {
    this.bagViewItemHadClickedNew.note(goods);
  }

  searchBagNewHadClickByRefId(kind: ServerGoodsType, refId: number): boolean {
    return this.bagViewItemHadClickedNew.hasRefId(kind, refId);
  }

  searchBagNewHadClickByUnId(kind: ServerGoodsType, id: Int64): boolean {
    return this.bagViewItemHadClickedNew.hasId(kind, id);
  }

  /** Tells the server which new goods of a kind the player has looked at. Then all kinds count as told. */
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

  // ---- Using, selling, composing. The server's records change by themselves.

  /** Uses an item so many times. True when the server has done it. */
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

  /** Uses an item and leaves what follows to the caller. */
  static async requestUseItem(
    body: Body<CmdItemUseReqMsg>,
    caller: object,
    success?: (answer: CmdItemUseRspMsg) => void,
    failure?: () => void,
  ): Promise<void> {
    await sendOnce(new RequestItemUse(body, caller, success, failure));
  }

  /** Uses an item from its tips, which then close. */
  async requestUseItem(
    itemRefId: number,
    useCount: number,
    itemRewardRefId?: number,
    customBeadAttributeRefId?: number[],
    skillIds?: number[],
  ): Promise<void> {
    const [effect] = this.getRefByRefId(itemRefId)?.effect ?? [];
    const shape = effect && DI.CacheMgr.getCmdMagicCubeIllusionVO(effect.refId);
    // As it is now: what the answer brings changes the record.
    const comesByMail = shape?.status === lastingShape.status && shape.endTime === lastingShape.endTime;
    const body = { itemRefId, useCount, itemRewardRefId, customBeadAttributeRefId, skillIds };
    await ModelBag.requestUseItem(body, this, answer => {
      if (comesByMail) DI.showTipFW('请查收邮件');
      else showUse(answer);
      DI.CtrlMgr.CtrlBag.hideTiemTips();
    });
  }

  /** Sells so many of an item and shows the goods that it yields. */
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

  /** Follows recipes of `composeRef`, each so many times. True when the server has done it. */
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

import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdRechargeTypeInfo } from '#app/generated/messages';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { AnyView } from '#framework/ui/ui-base';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { showGoods } from '../goods/show-goods';
import { refreshAfter } from '../refresh-at';
import type { OfferList, OfferSource } from './offer-source';
import { priceText } from './price';

/** A pack with the player's purchases. */
export interface Pack {
  row: RechargeRow;
  /** Number of purchases. */
  bought: number;
  /** Number of remaining purchases; `undefined` without a limit. */
  left: number | undefined;
}

interface PackLook {
  /** Selects and sorts the rows. Default: all rows of the current round. */
  pick?: (rows: readonly RechargeRow[], info: CmdRechargeTypeInfo) => readonly RechargeRow[];
  /** Formats the remaining purchases. Default: "限购3". */
  limit?: (pack: Pack) => string;
  /** Fills further parts of the design. */
  more?: (com: Component, pack: Pack) => void;
  /** Called with the state of the offers, such as their end time. */
  onInfo?: (info: CmdRechargeTypeInfo) => void;
  /** Called if the server doesn't answer. Default: the list stays as it is. */
  onNoAnswer?: () => void;
}

/** Formats the remaining purchases as "可购买3次". */
export function timesLeft({ left }: Pack): string {
  if (left === undefined) return '';
  return left ? StringUtil.format(FW.G_W('可购买{0}次'), left) : FW.G_W('达到购买上限');
}

/** Names of a pack's parts in the designs. */
const names = {
  title: ['lb_name', 'lb_title', 'text_name', 'name', 'title', 'text_tips', '文本_礼包名称', '文本_名字'],
  limit: ['text_limitNum', 'lb_limit', 'text_buy', '文本_限购', 'lb_count', 'lb_delay', 'tb_last'],
  goods: ['list_item', 'list_reward', 'list_goods', 'list'],
  button: ['btn_buy', '按钮_购买', 'btn_get'],
};
/** Controllers for packs that are sold out, and for those that aren't. */
const soldOutControllers = ['已购买', '售罄', 'sellOut'];
const availableControllers = ['能否购买', 'canBuy'];

/**
 * Shows packs in a list until the screen or tab closes, with sold out ones at the end. Their buttons order the pack, or
 * claim it if it is free. The list reloads after each purchase. Call it in `enter`.
 *
 * ```ts
 * showPacks(this, this.com.tm('list', List), offersOfKind(RechargeType.Daily));
 * showPacks(this, this.com.tm('list', List), offersOfEvent(CmdActivityTypeEnum.newYear, 'newYearRechargeDayRef'));
 * ```
 *
 * The rows need the parts of `ui/样板/offers/pack-row.ts`, with any of the names in `names`.
 *
 * @returns a function that reloads the list
 */
export function showPacks(view: AnyView, list: List, source: OfferSource, look: PackLook = {}): () => void {
  const { pick = rowsOfRound, onInfo, onNoAnswer } = look;
  list.initVirtualList(view, (_index, com, pack: Pack) => showPack(com, pack, source, look));
  return followOffers(view, source, offers => {
    if (!offers) {
      onNoAnswer?.();
      return;
    }
    const { rows, info } = offers;
    onInfo?.(info);
    const packs = pick(rows, info).map(row => packOf(row, info));
    list.update(packs.toSorted((a, b) => Number(isSoldOut(a)) - Number(isSoldOut(b))));
  });
}

/**
 * Loads offers now and whenever they may have changed, until the screen or tab closes. Call it in `enter`.
 *
 * @param show - called with every answer; with `undefined` if the server doesn't answer
 * @returns a function that reloads them
 */
export function followOffers(
  view: AnyView,
  source: OfferSource,
  show: (offers: OfferList | undefined) => void,
): () => void {
  const load = async () => {
    const offers = await source.load();
    if (!view.isEnter) return;
    if (offers) refreshAfter(view, offers.end, load);
    show(offers);
  };
  const reload = () => void load();
  whenOffersChange(view, reload);
  reload();
  return reload;
}

/** Calls back after the player has bought or claimed an offer, and at the start of each day. */
export function whenOffersChange(view: AnyView, reload: () => void): void {
  view.listen(DI.Net, 'CmdPayBC', reload);
  view.listen(DI.DIEvent, DIEventType.BACK_SERVER_GET_ACT_GIFT, reload);
  view.listen(DI.DIEvent, DIEventType.RECHARGE_FUND_TAKE_REWARD, reload);
  view.whenDayBegins(reload, 2000);
}

export function packOf(row: RechargeRow, { buyInfo }: CmdRechargeTypeInfo): Pack {
  const bought = buyInfo.find(({ refId }) => refId === row.refId)?.count ?? 0;
  return { row, bought, left: row.count ? Math.max(row.count - bought, 0) : undefined };
}

export const isSoldOut = ({ left }: Pack): boolean => left === 0;

const rowsOfRound = (rows: readonly RechargeRow[], info: CmdRechargeTypeInfo): readonly RechargeRow[] =>
  rows.filter(({ round = info.round }) => round === info.round);

/** Fills the row of a pack: its name, contents, remaining purchases and price. */
export function showPack(com: Component, pack: Pack, source: OfferSource, look: PackLook = {}): void {
  const { limit = limitText, more } = look;
  const { name, reward } = pack.row;
  const child = (part: keyof typeof names) => names[part].map(name => com.find(name)).find(Boolean);
  const title = child('title');
  if (title && name) title.text = FW.G_W(name);
  const words = child('limit');
  if (words instanceof Label && words.text.includes('{cur')) {
    words
      .setVar('cur', pack.bought)
      .setVar('max', pack.row.count ?? 0)
      .flushVars();
  } else if (words) {
    words.text = limit(pack);
  }
  const goods = child('goods');
  if (goods instanceof List) showGoods(goods, reward);
  const button = child('button') as Component;
  showBuyButton(button, pack, source);
  setSoldOutPages(com, pack);
  const saysSo = [...soldOutControllers, ...availableControllers].some(name => com.controllers.has(name));
  if (isSoldOut(pack) && !saysSo) button.text = FW.G_W('售罄');
  more?.(com, pack);
}

/** Shows a pack's price on a button. A tap orders the pack, or claims it if it is free. */
export function showBuyButton(button: Component, pack: Pack, source: OfferSource): void {
  const { row } = pack;
  button.text = row.goodsId ? priceText(row.goodsId) : FW.G_W('免费');
  button.enabled = !isSoldOut(pack);
  button.setClick(() => (row.goodsId ? source.buy(row) : source.take(row)));
  setSoldOutPages(button, pack);
}

/** Sets the controllers for sold out and available packs. Each design has only some of them. */
function setSoldOutPages({ controllers }: Component, pack: Pack): void {
  const gone = isSoldOut(pack);
  const isPaid = !!pack.row.goodsId;
  const turn = (name: string, isOn: boolean) => controllers.get(name)?.setSelectedPage(isOn);
  turn('折扣', isPaid && !gone && DI.ModelMgr.ModelPublicData.isDiscount);
  turn('红点', !isPaid && !gone);
  for (const name of soldOutControllers) turn(name, gone);
  for (const name of availableControllers) turn(name, !gone);
}

const limitText = ({ left }: Pack): string =>
  left === undefined ? '' : StringUtil.format(FW.G_W('限购{0}'), left);

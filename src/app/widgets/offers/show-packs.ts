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

/** A pack as it stands for the player. */
export interface Pack {
  row: RechargeRow;
  /** How often he has had it. */
  bought: number;
  /** How often he can still have it; nothing when there is no limit. */
  left: number | undefined;
}

interface PackLook {
  /** Which rows it shows, and in which order; all of the present round unless it is said. */
  pick?: (rows: readonly RechargeRow[], info: CmdRechargeTypeInfo) => readonly RechargeRow[];
  /** How it says what is left: "限购3" unless it is said. */
  limit?: (pack: Pack) => string;
  /** Fills what else the design has. */
  more?: (com: Component, pack: Pack) => void;
  /** Told how the offers stand, such as when they end. */
  onInfo?: (info: CmdRechargeTypeInfo) => void;
  /** Called when the server doesn't say how they stand. Without it all stays as it was. */
  onSilence?: () => void;
}

/** Says it as "可购买3次". */
export function timesLeft({ left }: Pack): string {
  if (left === undefined) return '';
  return left ? StringUtil.format(FW.G_W('可购买{0}次'), left) : FW.G_W('达到购买上限');
}

/** What designs call the parts of a pack. */
const names = {
  title: ['lb_name', 'lb_title', 'text_name', 'name', 'title', 'text_tips', '文本_礼包名称', '文本_名字'],
  limit: ['text_limitNum', 'lb_limit', 'text_buy', '文本_限购', 'lb_count', 'lb_delay', 'tb_last'],
  goods: ['list_item', 'list_reward', 'list_goods', 'list'],
  key: ['btn_buy', '按钮_购买', 'btn_get'],
};
/** The controllers that say that it is gone, and those that say that it is there. */
const goneSwitches = ['已购买', '售罄', 'sellOut'];
const thereSwitches = ['能否购买', 'canBuy'];

/**
 * Shows packs as long as the screen or tab is open, those that are gone at the end. A tap on their keys orders the pack, or
 * takes it if it is free; then it asks the server anew how they stand. To be called in `enter`.
 *
 * ```ts
 * showPacks(this, this.com.tm('list', List), offersOfKind(RechargeType.Daily));
 * showPacks(this, this.com.tm('list', List), offersOfEvent(CmdActivityTypeEnum.newYear, 'newYearRechargeDayRef'));
 * ```
 *
 * The row's design has the parts of `ui/样板/offers/pack-row.ts` under any of the usual names.
 *
 * @returns what asks the server anew, for screens that change what the source gives
 */
export function showPacks(view: AnyView, list: List, source: OfferSource, look: PackLook = {}): () => void {
  const { pick = ofRound, onInfo, onSilence } = look;
  list.initVirtualList(view, (_index, com, pack: Pack) => showPack(com, pack, source, look));
  return followOffers(view, source, offers => {
    if (!offers) {
      onSilence?.();
      return;
    }
    const { rows, info } = offers;
    onInfo?.(info);
    const packs = pick(rows, info).map(row => packOf(row, info));
    list.update(packs.toSorted((a, b) => Number(isGone(a)) - Number(isGone(b))));
  });
}

/**
 * Asks how offers stand, now and whenever that may have changed, as long as the screen or tab is open. To be called in
 * `enter`.
 *
 * @param show - called with every answer; with nothing when the server doesn't say
 * @returns what asks anew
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

/** Calls back when the player has bought or taken an offer, and at the beginning of a day. */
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

export const isGone = ({ left }: Pack): boolean => left === 0;

const ofRound = (rows: readonly RechargeRow[], info: CmdRechargeTypeInfo): readonly RechargeRow[] =>
  rows.filter(({ round = info.round }) => round === info.round);

/** Fills the row of a pack: what it is called, what is in it, how many are left, what it costs. */
export function showPack(com: Component, pack: Pack, source: OfferSource, look: PackLook = {}): void {
  const { limit = leftWords, more } = look;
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
  const key = child('key') as Component;
  showBuyKey(key, pack, source);
  turnSwitches(com, pack);
  const saysSo = [...goneSwitches, ...thereSwitches].some(name => com.controllers.has(name));
  if (isGone(pack) && !saysSo) key.text = FW.G_W('售罄');
  more?.(com, pack);
}

/** Shows on a key what a pack costs. A tap on it orders the pack, or takes it if it is free. */
export function showBuyKey(key: Component, pack: Pack, source: OfferSource): void {
  const { row } = pack;
  key.text = row.goodsId ? priceText(row.goodsId) : FW.G_W('免费');
  key.enabled = !isGone(pack);
  key.setClick(() => (row.goodsId ? source.buy(row) : source.take(row)));
  turnSwitches(key, pack);
}

/** Designs have some of them. */
function turnSwitches({ controllers }: Component, pack: Pack): void {
  const gone = isGone(pack);
  const isPaid = !!pack.row.goodsId;
  const turn = (name: string, isOn: boolean) => controllers.get(name)?.setSelectedPage(isOn);
  turn('折扣', isPaid && !gone && DI.ModelMgr.ModelPublicData.isDiscount);
  turn('红点', !isPaid && !gone);
  for (const name of goneSwitches) turn(name, gone);
  for (const name of thereSwitches) turn(name, !gone);
}

const leftWords = ({ left }: Pack): string =>
  left === undefined ? '' : StringUtil.format(FW.G_W('限购{0}'), left);

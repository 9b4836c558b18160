import { ShopNeedType } from '#app/enum/shop';
import type { CmdShopVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { getRow, rows } from '#sandbox/core/tables';
import { isSamePeriod } from './limits';
import { shopLevelOf } from './shop-levels';
import { stockOf } from './shop-stocks';

declare module '#sandbox/core/rules' {
  interface RuleFile {
    shopTimes?: ShopTimes;
  }
}

type Label = RefRow<'shopLabelRef'>;
type Row = RefRow<'shopRef'>;
type ShopItem = Pick<CmdShopVO, 'shopRefId' | 'discount' | 'soldNum' | 'sellOut'> & Partial<CmdShopVO>;

interface ShopRecord {
  time: number;
  reward: Goods[];
  /** Whether the goods were drawn rather than bought. */
  isDrawn?: boolean;
}

const maxRecords = 50;

const limited = playerState('shopLimits', () => ({}) as Record<number, { time: number; count: number }>);
const records = playerState('shopSales', () => ({}) as Record<number, ShopRecord[]>);

/**
 * Returns whether a shop with opening times is open now, by the `key` in `shopLabelRef`. A feature exports its own:
 *
 * ```ts
 * export const shopTimes: ShopTimes = { exchangeHebei: player => openShop(player) === 25 };
 * ```
 */
export type ShopTimes = Readonly<Record<string, ((player: Player) => boolean) | undefined>>;

/** Name of the action counted when a player opens a shop. */
export const shopVisit = (key: string): string => `shop ${key}`;

export const isShopOpen = (player: Player, { key }: Label): boolean =>
  player.world.rules.shopTimes[key]?.(player) ?? true;

/** Returns all items that a shop currently sells to the player. */
export function shopItemsOf(player: Player, label: Label): ShopItem[] {
  const stock = stockOf(player, label);
  if (!stock) {
    return (rows('shopRef').where('shopType', label.id)?.rows ?? []).map(row => shopItemOf(player, row));
  }
  return stock.wares.map(({ shopRefId, discount, isSold }) => {
    return { id: shopRefId, shopRefId, discount, soldNum: Number(isSold), sellOut: isSold };
  });
}

function shopItemOf(player: Player, { shopRefId, discount, amount, buyType }: Row): ShopItem {
  const bought = limited(player)[shopRefId];
  const isCounted = bought && isSamePeriod(buyType, bought.time, player.world.seconds);
  const soldNum = isCounted ? bought.count : 0;
  return { shopRefId, discount, soldNum, sellOut: amount > 0 && soldNum >= amount };
}

/** Returns the player's price for one piece. */
export function priceOf(player: Player, label: Label, shopRefId: number): Goods {
  const [{ refId, number }] = getRow('shopRef', shopRefId, 'shopRefId').price;
  return { refId, number: Math.ceil(number * (getShopItem(player, label, shopRefId).discount / 100)) };
}

function getShopItem(player: Player, label: Label, shopRefId: number): ShopItem {
  return shopItemsOf(player, label).find(ware => ware.shopRefId === shopRefId) ?? refuse('商品已下架');
}

/** Sells an item and returns the goods that the player got. */
export function sell(player: Player, label: Label, shopRefId: number, count = 1): Goods[] {
  if (!isShopOpen(player, label)) refuse('本期兑换已结束');
  const row = getRow('shopRef', shopRefId, 'shopRefId');
  const { sellOut, soldNum } = getShopItem(player, label, shopRefId);
  const stocked = stockOf(player, label)?.wares.find(ware => ware.shopRefId === shopRefId);
  const max = stocked ? 1 : row.amount || Number.POSITIVE_INFINITY;
  checkNeed(player, label, row);
  if (sellOut) refuse('已售完');
  if (soldNum + count > max) refuse('超过限购数量');
  player.pay(priceOf(player, label, shopRefId), count);
  player.gain(row.item, count);
  if (stocked) stocked.isSold = true;
  else limited(player)[shopRefId] = { time: player.world.seconds, count: soldNum + count };
  const reward = row.item.map(({ refId, number }) => ({ refId, number: number * count }));
  addShopRecord(player, label.id, { reward });
  return reward;
}

/** Requirements for which the shop's own level is checked. */
const ownLevelNeeds = [undefined, 0, ShopNeedType.GUILD_WAR_LV];
/**
 * Requirements for which the level of another shop is checked: it reflects the player's progress in another feature.
 */
const otherShopNeeds: { readonly [Need in ShopNeedType]?: string } = {
  [ShopNeedType.DG_STAGE]: 'ghoul',
  [ShopNeedType.GRASSLAND]: 'battleHorseChallenge',
};

/** Refuses the purchase if the player's level or VIP level is too low. */
export function checkLevels(
  { role }: Player,
  { purchaseAuthority, parameter = '' }: Pick<Row, 'purchaseAuthority' | 'parameter'>,
): void {
  const needed = Number.parseInt(parameter, 10) || 0;
  if (purchaseAuthority === ShopNeedType.VIP_LV && role.vipLevel < needed) refuse('vip等级不足无法购买!');
  if (purchaseAuthority === ShopNeedType.PLAYER_LV && role.level < needed) refuse('等级不足无法购买!');
}

function checkNeed(player: Player, label: Label, row: Row): void {
  checkLevels(player, row);
  const { purchaseAuthority, parameter = '' } = row;
  const needed = Number.parseInt(parameter, 10) || 0;
  const elsewhere = purchaseAuthority && otherShopNeeds[purchaseAuthority as ShopNeedType];
  if (!elsewhere && !ownLevelNeeds.includes(purchaseAuthority)) return;
  const { level = 0 } = shopLevelOf(player, elsewhere ? { key: elsewhere } : label) ?? {};
  if (level >= needed) return;
  refuse(purchaseAuthority === ShopNeedType.GUILD_WAR_LV ? `商店${needed}级解锁` : '未解锁');
}

/** Records goods that a player bought in a shop, or drew in the scene that the shop belongs to. */
export function addShopRecord(player: Player, shop: number, got: Omit<ShopRecord, 'time'>): void {
  records(player)[shop] = [{ time: player.world.seconds, ...got }, ...recordsOf(player, shop)];
}

/** Returns the records, the latest first. */
export function recordsOf(player: Player, shop: number): ShopRecord[] {
  return (records(player)[shop] ?? []).slice(0, maxRecords);
}

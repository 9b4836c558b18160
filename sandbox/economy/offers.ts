import { Item, PLAYER_RES } from '#app/enum/goods';
import type { CmdRechargeTypeInfo } from '#app/generated/messages';
import type { Condition } from '#app/ref/row-shapes';
import type { RechargeRow } from '#app/ref/rows/recharge';
import type { Body } from '#framework/proto/messages';
import { secondsPerDay } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { findRow, getRow, rows } from '#sandbox/core/tables';
import type { GoodsList } from './goods';
import { isSamePeriod } from './limits';

declare module '#sandbox/core/rules' {
  interface RuleFile {
    offers?: OfferKinds;
  }
}

/** A player's purchases of one offer. */
export interface Bought {
  refId: number;
  count: number;
  /** Time of the latest purchase, in seconds. */
  time: number;
}

/** One round of recurring offers. Times are in seconds. */
export interface Round {
  round: number;
  start: number;
  end: number;
}

/** Special rules of a kind of offers, in addition to its table rows. */
export interface OfferRules {
  /**
   * Returns the current round, or `undefined` between rounds. Offers of other rounds are closed. Limits reset with each
   * round.
   */
  round?(player: Player): Round | undefined;
  /** Returns why an offer is closed to the player, such as `明日开启`. Returns `undefined` if it is open. */
  lock?(player: Player, row: RechargeRow): string | undefined;
  /** Returns what the player gets. Default: the row's `reward` and `reward1`. */
  goods?(player: Player, row: RechargeRow): GoodsList;
  /** Called after the player has bought an offer or claimed a free one. */
  sold?(player: Player, row: RechargeRow, goods: GoodsList): void;
  /** Returns further fields for the client, such as a day in `extra`. */
  info?(player: Player): Partial<Body<CmdRechargeTypeInfo>>;
}

/**
 * Kinds of offers with special rules, by their `key` in `rechargeRef`. For all others, the rows in `rechargeTypeRef_…`
 * are enough: they name the product (`goodsId`; free without one), the limit (`count`) per period (`buyType`) and the
 * `condition`. A feature exports its special kinds:
 *
 * ```ts
 * export const offers: OfferKinds = {
 *   [RechargeType.Wushen]: {
 *     round: ({ world }) => weekOf(world),
 *     lock: (player, { number = 1 }) => (dayOf(player) < number ? '尚未开启' : undefined),
 *   },
 * };
 * ```
 */
export type OfferKinds = Readonly<Record<string, OfferRules | undefined>>;

interface Offers {
  readonly rows: readonly RechargeRow[];
  readonly rules?: OfferRules;
  /** All purchases of the player. `OfferList` adds new ones. */
  readonly had: Bought[];
  /** The `refId` in `rechargeRef`. */
  readonly type?: number;
}

/** A list of offers for one player: purchases, open offers and selling. */
export class OfferList {
  private readonly rows: readonly RechargeRow[];
  private readonly rules: OfferRules;
  private readonly had: Bought[];
  private readonly type: number;

  constructor(
    private readonly player: Player,
    { rows, rules = {}, had, type = 0 }: Offers,
  ) {
    this.rows = rows;
    this.rules = rules;
    this.had = had;
    this.type = type;
  }

  /** Returns the purchases that still count towards limits. */
  bought(): Bought[] {
    const { seconds } = this.player.world;
    const start = this.rules.round?.(this.player)?.start ?? 0;
    return this.had.filter(offer => {
      const { buyType = 0 } = this.rows.find(row => row.refId === offer.refId) ?? {};
      const isOver = seconds >= (this.endOf(offer) ?? Number.POSITIVE_INFINITY);
      return offer.time >= start && !isOver && isSamePeriod(buyType, offer.time, seconds);
    });
  }

  /** Returns the state of the offers in the form that clients expect. */
  info(): Body<CmdRechargeTypeInfo> {
    const { player, rules, type } = this;
    const { round = 1, end } = rules.round?.(player) ?? {};
    const buyInfo = this.bought().map(offer => ({ ...offer, endTime: (this.endOf(offer) ?? 0) * 1000 }));
    return { type, round, endTime: end, buyInfo, ...rules.info?.(player) };
  }

  /** Returns when a purchase expires, in seconds. Returns `undefined` if it lasts forever. */
  private endOf({ refId, time }: Bought): number | undefined {
    const days = this.rows.find(row => row.refId === refId)?.days;
    return days && time + days * secondsPerDay;
  }

  /** Returns the row of an offer. Refuses the request if it is sold out or closed. */
  open(refId: number): RechargeRow {
    const row = this.rows.find(row => row.refId === refId) ?? refuse('配置不存在');
    const reason = this.lock(row);
    return reason ? refuse(reason) : row;
  }

  /** Records a purchase and returns the goods, which the caller gives to the player. */
  sell(refId: number): GoodsList {
    const row = this.open(refId);
    const { reward, reward1 = [] } = row;
    const goods = this.rules.goods?.(this.player, row) ?? [...reward, ...reward1];
    this.recordPurchase(refId);
    this.rules.sold?.(this.player, row, goods);
    return goods;
  }

  /** Like `sell`, but refuses offers that cost money. */
  takeFree(refId: number): GoodsList {
    if (this.open(refId).goodsId) refuse('该礼包需要购买');
    return this.sell(refId);
  }

  recordPurchase(refId: number): void {
    const count = this.timesBought(refId) + 1;
    const at = this.had.findIndex(offer => offer.refId === refId);
    this.had.splice(at < 0 ? this.had.length : at, 1, { refId, count, time: this.player.world.seconds });
  }

  /** Returns the number of free offers that the player can claim. */
  countFree(): number {
    return this.countWithin(0);
  }

  /**
   * Returns the number of offers that the player's expiring vouchers can pay for. Drives badges, which never ask
   * players to spend money.
   */
  countCovered(): number {
    const vouchers = this.player.count(Item.limitedVoucher);
    return vouchers && this.countWithin(vouchers);
  }

  private countWithin(vouchers: number): number {
    return this.rows.filter(row => priceInVouchers(row) <= vouchers && !this.lock(row)).length;
  }

  private lock(row: RechargeRow): string | undefined {
    const { player, rules } = this;
    const { refId, goodsId, condition = [], round, count } = row;
    const current = rules.round?.(player);
    if (rules.round && (!current || (round ?? current.round) !== current.round)) return '活动未开启';
    if (count && this.timesBought(refId) >= count) return goodsId ? '已售罄' : '已领取';
    return condition.map(need => lackOf(player, need)).find(lack => lack) ?? rules.lock?.(player, row);
  }

  private timesBought(refId: number): number {
    return this.bought().find(offer => offer.refId === refId)?.count ?? 0;
  }
}

/** Returns 0 for free offers, and infinity if vouchers can't pay for it. */
function priceInVouchers({ goodsId }: RechargeRow): number {
  if (!goodsId) return 0;
  const [price] = findRow('payChannelRef', goodsId, 'key')?.gmConsume ?? [];
  return price?.number ?? Number.POSITIVE_INFINITY;
}

/** Returns which required level the player lacks. Other types of conditions are up to the kind's `lock`. */
function lackOf({ role }: Player, { type, subType, value }: Condition): string | undefined {
  if (type !== 'res') return undefined;
  if (subType === PLAYER_RES.VIP_LEVEL) return role.vipLevel < value ? 'vip等级不足' : undefined;
  return role.level < value ? '等级不足' : undefined;
}

// ---- Permanent offers

const purchases = playerState('offers', () => ({}) as Record<number, Bought[]>);

/** Returns offers by their `refId` in `rechargeRef`. */
export function offersOf(player: Player, type: number): OfferList {
  const { key = '' } = findRow('rechargeRef', type) ?? {};
  const all = purchases(player);
  all[type] ??= [];
  const { rows: offers } = rows(`rechargeTypeRef_${type}` as 'rechargeTypeRef_801');
  return new OfferList(player, { type, rows: offers, had: all[type], rules: player.world.rules.offers[key] });
}

/** Returns offers by their `key` in `rechargeRef`, a `RechargeType`. */
export function offersOfKind(player: Player, kind: string): OfferList {
  return offersOf(player, getRow('rechargeRef', kind, 'key').refId);
}

/** Returns whether a purchase, such as a privilege card, is still valid. */
export function hasBought(player: Player, kind: string, refId: number): boolean {
  return offersOfKind(player, kind)
    .bought()
    .some(offer => offer.refId === refId);
}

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
import { countsStill } from './limits';

declare module '#sandbox/core/rules' {
  interface RuleFile {
    offers?: OfferKinds;
  }
}

/** What a player has had of an offer. */
export interface Bought {
  refId: number;
  count: number;
  /** When he last had it, in seconds. */
  time: number;
}

/** A round of offers that come again. In seconds. */
export interface Round {
  round: number;
  start: number;
  end: number;
}

/** What is special about a list of offers. Nothing of it is needed where the rows say everything. */
export interface OfferRules {
  /** The present round; nothing between two. Rows that name another one are closed, and limits begin anew. */
  round?(player: Player): Round | undefined;
  /** Why a row is closed to the player, such as `明日开启`; nothing when it is open. */
  lock?(player: Player, row: RechargeRow): string | undefined;
  /** What it brings, where that is not just the row's `reward`. */
  goods?(player: Player, row: RechargeRow): GoodsList;
  /** Called when the player has had it. */
  sold?(player: Player, row: RechargeRow, goods: GoodsList): void;
  /** What clients are told beside what was bought, such as a day in `extra`. */
  info?(player: Player): Partial<Body<CmdRechargeTypeInfo>>;
}

/**
 * The kinds of offers that have rules of their own, by their `key` in `rechargeRef`. All others are sold as their rows
 * in `rechargeTypeRef_…` say: for the product `goodsId` or for nothing, so many times (`count`) in a period (`buyType`),
 * to whom `condition` allows it. A feature's file exports those of its kinds that need more:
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
  /** Everything that the player has ever had of them. It is kept up to date here. */
  readonly had: Bought[];
  /** The `refId` of a kind in `rechargeRef`. */
  readonly type?: number;
}

/** Offers as one player finds them: what he has had, what he can have, and handing it over. */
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

  /** What he has had, as far as it still counts in the limits. */
  bought(): Bought[] {
    const { seconds } = this.player.world;
    const start = this.rules.round?.(this.player)?.start ?? 0;
    return this.had.filter(offer => {
      const { buyType = 0 } = this.rows.find(row => row.refId === offer.refId) ?? {};
      const isOver = seconds >= (this.endOf(offer) ?? Number.POSITIVE_INFINITY);
      return offer.time >= start && !isOver && countsStill(buyType, offer.time, seconds);
    });
  }

  /** As clients are told of it. */
  info(): Body<CmdRechargeTypeInfo> {
    const { player, rules, type } = this;
    const { round = 1, end } = rules.round?.(player) ?? {};
    const buyInfo = this.bought().map(offer => ({ ...offer, endTime: (this.endOf(offer) ?? 0) * 1000 }));
    return { type, round, endTime: end, buyInfo, ...rules.info?.(player) };
  }

  /** When something that lasts for some days is over, in seconds. */
  private endOf({ refId, time }: Bought): number | undefined {
    const days = this.rows.find(row => row.refId === refId)?.days;
    return days && time + days * secondsPerDay;
  }

  /** A row that the player can have now. The request is refused when it is sold out or closed. */
  open(refId: number): RechargeRow {
    const row = this.rows.find(row => row.refId === refId) ?? refuse('配置不存在');
    const reason = this.lock(row);
    return reason ? refuse(reason) : row;
  }

  /** Hands over a row that the player can have, and gives what it brings. */
  sell(refId: number): GoodsList {
    const row = this.open(refId);
    const { reward, reward1 = [] } = row;
    const goods = this.rules.goods?.(this.player, row) ?? [...reward, ...reward1];
    this.recordPurchase(refId);
    this.rules.sold?.(this.player, row, goods);
    return goods;
  }

  /** The same for what costs nothing. */
  takeFree(refId: number): GoodsList {
    if (this.open(refId).goodsId) refuse('该礼包需要购买');
    return this.sell(refId);
  }

  /** Counts a row as bought once more. */
  recordPurchase(refId: number): void {
    const count = this.timesBought(refId) + 1;
    const at = this.had.findIndex(offer => offer.refId === refId);
    this.had.splice(at < 0 ? this.had.length : at, 1, { refId, count, time: this.player.world.seconds });
  }

  /** How many free ones wait for the player. */
  countFree(): number {
    return this.countWithin(0);
  }

  /** How many wait that vouchers pay for which will run out. Nobody is called to spend money. */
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

/** Infinite for what vouchers can't pay for. */
function priceInVouchers({ goodsId }: RechargeRow): number {
  if (!goodsId) return 0;
  const [price] = findRow('payChannelRef', goodsId, 'key')?.gmConsume ?? [];
  return price?.number ?? Number.POSITIVE_INFINITY;
}

/** Rows ask for levels. What else a kind asks for stands in its rules. */
function lackOf({ role }: Player, { type, subType, value }: Condition): string | undefined {
  if (type !== 'res') return undefined;
  if (subType === PLAYER_RES.VIP_LEVEL) return role.vipLevel < value ? 'vip等级不足' : undefined;
  return role.level < value ? '等级不足' : undefined;
}

// ---- The kinds of offers that are always there

const purchases = playerState('offers', () => ({}) as Record<number, Bought[]>);

/** A kind of offers by its `refId` in `rechargeRef`. */
export function offersOf(player: Player, type: number): OfferList {
  const { key = '' } = findRow('rechargeRef', type) ?? {};
  const all = purchases(player);
  all[type] ??= [];
  const { rows: offers } = rows(`rechargeTypeRef_${type}` as 'rechargeTypeRef_801');
  return new OfferList(player, { type, rows: offers, had: all[type], rules: player.world.rules.offers[key] });
}

/** The same by its `key`, a `RechargeType`. */
export function offersOfKind(player: Player, kind: string): OfferList {
  return offersOf(player, getRow('rechargeRef', kind, 'key').refId);
}

/** Whether a player has an offer of a kind, such as a privilege card. */
export function hasBought(player: Player, kind: string, refId: number): boolean {
  return offersOfKind(player, kind)
    .bought()
    .some(offer => offer.refId === refId);
}

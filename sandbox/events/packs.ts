import type { CmdGameExtend, CmdRechargeTypeInfo } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { TimeUtil } from '#app/utils/time-util';
import type { Body } from '#framework/proto/messages';
import { secondsPerDay } from '#sandbox/core/durations';
import { refuse } from '#sandbox/core/refusal';
import { encode } from '#sandbox/core/wire';
import { type Bought, OfferList, type OfferRules } from '#sandbox/economy/offers';
import { type EventContext, EventTable } from './event-table';

/** A pack of an activity, with the columns of permanent offers. */
export interface EventPack extends RechargeRow {
  icon?: string;
  /** Goods for each day after the purchase. Day 1 is the day of the purchase. */
  perDayReward?: Readonly<Record<number, readonly Goods[]>>;
}

interface PackRules extends OfferRules {
  /** Returns additional data for the client, such as the player's day. */
  extra?(context: EventContext): Body<CmdGameExtend>;
}

/** Creates an activity's table of packs, paid or free. */
export const packs = (rows: readonly EventPack[], rules?: PackRules): Packs => new Packs(rows, rules);

export class Packs extends EventTable<EventPack> {
  constructor(
    rows: readonly EventPack[],
    private readonly rules: PackRules = {},
  ) {
    super(rows);
  }

  override unclaimedCount(context: EventContext): number {
    const due = this.rows.filter(row => this.daysDue(context, row) > this.daysTaken(context, row));
    return this.list(context).countFree() + due.length;
  }

  override unclaimedRewards(context: EventContext): readonly Goods[] {
    return this.rows.flatMap(row => {
      const days = Object.entries(row.perDayReward ?? {}).slice(
        this.daysTaken(context, row),
        this.daysDue(context, row),
      );
      return days.flatMap(([, reward]) => reward);
    });
  }

  list(context: EventContext): OfferList {
    const had = context.state('bought', (): Bought[] => []);
    return new OfferList(context.player, { rows: this.rows, rules: this.rules, had });
  }

  info(context: EventContext): Body<CmdRechargeTypeInfo> {
    const info = this.list(context).info();
    if (!this.rows.some(({ perDayReward }) => perDayReward)) return info;
    const item = this.rows.map(row => ({ refId: row.refId, day: this.daysTaken(context, row) }));
    const message = encode('CmdRechargeExtraActivityDay', { item: item.filter(({ day }) => day) });
    return { extra: { clazzName: 'CmdRechargeExtraActivityDay', message }, ...info };
  }

  extra(context: EventContext): Body<CmdGameExtend> | undefined {
    return this.rules.extra?.(context);
  }

  /** Marks the goods of a day as claimed and returns them. Days must be claimed in order. */
  takeDay(context: EventContext, refId: number, number: number): readonly Goods[] {
    const row = this.rows.find(row => row.refId === refId) ?? refuse('配置不存在');
    if (number !== this.daysTaken(context, row) + 1) refuse('奖励已领取');
    if (number > this.daysDue(context, row)) refuse('明日再来领取');
    context.state('days', (): Record<number, number> => ({}))[refId] = number;
    return row.perDayReward![number];
  }

  protected daysTaken(context: EventContext, { refId }: EventPack): number {
    return context.state('days', (): Record<number, number> => ({}))[refId] ?? 0;
  }

  /** Returns the number of days since the purchase, including claimed ones. */
  protected daysDue(context: EventContext, { refId, perDayReward = {} }: EventPack): number {
    const bought = context.state('bought', (): Bought[] => []).find(pack => pack.refId === refId);
    if (!bought) return 0;
    const now = Math.min(context.player.world.seconds, context.run.end - 1);
    const days = Math.floor((now - TimeUtil.getNowDayZero(bought.time * 1000) / 1000) / secondsPerDay) + 1;
    return Math.min(days, Object.keys(perDayReward).length);
  }
}

import type { CmdRechargeTypeInfo } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { Body } from '#framework/proto/messages';
import { encode } from '#sandbox/core/wire';
import { sendMail } from '#sandbox/mail/mails';
import type { EventContext } from './event-table';
import { type EventPack, Packs } from './packs';

/** A pack that also sends goods on several days, beginning with the day of the purchase. */
type Plan = Omit<EventPack, 'perDayReward'> & {
  name: string;
  daysToReward: Readonly<Record<number, readonly Goods[]>>;
};

/** Creates an activity's table of packs that pay out by mail. Days after the activity's end are paid out with it. */
export const plans = (rows: readonly Plan[]): Plans => new Plans(rows);

class Plans extends Packs {
  constructor(rows: readonly Plan[]) {
    super(rows.map(row => ({ ...row, perDayReward: row.daysToReward })));
  }

  override update(context: EventContext): void {
    for (const row of this.rows) {
      for (let day = this.daysTaken(context, row) + 1; day <= this.daysDue(context, row); day++) {
        const goods = this.takeDay(context, row.refId, day);
        sendMail(context.player, {
          title: `${row.name}：第${day}日`,
          content: `主公亲启：<br/>“${row.name}”第${day}日所得，随信奉上。`,
          goods,
        });
      }
    }
  }

  override unclaimedRewards(context: EventContext): readonly Goods[] {
    const bought = this.list(context).bought();
    return this.rows
      .filter(({ refId }) => bought.some(offer => offer.refId === refId))
      .flatMap(row => Object.values(row.perDayReward ?? {}).slice(this.daysTaken(context, row)))
      .flat();
  }

  /** Includes every day that has been paid out. */
  override info(context: EventContext): Body<CmdRechargeTypeInfo> {
    const item = this.rows.flatMap(row =>
      Array.from({ length: this.daysTaken(context, row) }, (_, index) => ({
        refId: row.refId,
        day: index + 1,
      })),
    );
    const message = encode('CmdRechargeExtraActivityDay', { item });
    return { ...this.list(context).info(), extra: { clazzName: 'CmdRechargeExtraActivityDay', message } };
  }
}

/*
 * Offers seven packs for money, which open one by one with the days on which a player logs in
 * during the event. The `days` table is turned into pack rows, and `packs` gets two rules with
 * them: `lock` keeps back the packs of later days, and `extra` tells the client which day the
 * player has reached. Both rely on `daysHere`, so the client's day and the lock agree.
 */
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import type { Goods } from '#app/ref/row-shapes';
import type { SoulPack } from '#features/activity/soul-hero/soul-pack';
import { goods } from '#ref/shared/goods';
import type { Player } from '#sandbox/core/player';
import { encode } from '#sandbox/core/wire';
import { type Activities, buttonSettings } from '#sandbox/events/activities';
import { scheduleOf } from '#sandbox/events/calendar';
import { packs } from '#sandbox/events/packs';
import { type Run, runOfType } from '#sandbox/events/runs';
import { actionsSince } from '#sandbox/task/actions';

const { rareVoucher, ascensionPill, campaignChest, shardsOf5Stars, choiceChest, rebirthStone } = Item;
const { mengTian, baiQi, zhangLiang } = HeroId;

/** Hero of each day, price, quality, main goods and additional goods. */
const days: [hero: string, yuan: number, rarity: string, best: Goods, along: Goods][] = [
  ['虞姬', 6, '稀有', goods(rareVoucher, 2), goods(ascensionPill, 60)],
  ['蒙恬', 30, '珍品', goods(rebirthStone, 3), goods(campaignChest, 10)],
  ['张良', 30, '稀有', goods(choiceChest, 6), goods(rareVoucher, 2)],
  ['虞姬', 68, '珍品', goods(shardsOf5Stars, 25), goods(rareVoucher, 5)],
  ['蒙恬', 98, '绝品', goods(mengTian, 1), goods(ascensionPill, 500)],
  ['张良', 128, '绝品', goods(zhangLiang, 1), goods(choiceChest, 12)],
  ['白起', 198, '神品', goods(baiQi, 1), goods(rareVoucher, 10)],
];

/**
 * The position in `days` sets the number and the id, from 1 and 3_010_001 to 7 and 3_010_007, so
 * moving an entry changes both. Two packs share `pay_30`, so `refId` has to tell them apart. The
 * diamonds are ten times the price, such as 60 for 6 yuan.
 */
const rows = days.map(
  ([hero, yuan, desc, bestReward, along], index): SoulPack => ({
    refId: 3_010_001 + index,
    number: index + 1,
    goodsId: `pay_${yuan}`,
    count: 1,
    desc,
    heroIcon: `hero/${hero}`,
    bestReward,
    reward: [bestReward, along, goods(Currency.diamonds, yuan * 10)],
  }),
);

/** Returns the number of days in this run on which the player has logged in, including today. */
const daysHere = (player: Player, { start }: Run): number =>
  Math.max(actionsSince(player, 'day', start * 1000), 1);

export const activities: Activities = {
  monsterAppear: {
    name: '魂将现世',
    ...scheduleOf('soulHero'),
    tables: {
      monsterAppearConfigRef: buttonSettings('soulHero', '活动_魂'),
      monsterAppearRechargeRef: packs(rows, {
        lock(player, { number = 1 }) {
          const run = runOfType(player.world, 'monsterAppear');
          // A player with logins on three days can buy packs 1 to 3, while 4 > 3 locks the next.
          // Missed days don't count, and without a run nothing is locked here.
          return run && number > daysHere(player, run) ? '尚未开启购买' : undefined;
        },
        extra({ player, run }) {
          const message = encode('CmdRechargeExtraWushen', { day: daysHere(player, run) });
          return { clazzName: 'CmdRechargeExtraWushen', message };
        },
      }),
    },
  },
};

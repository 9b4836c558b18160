import type { FunctionName } from '#app/enum/function-id';
import type { Activity } from './activities';

/**
 * Number of days after which the calendar of events and offers repeats. It lists them by the function of their button.
 * Entries of one line follow each other, so that similar events don't overlap and the bar of activities stays short.
 * Add a new event to a line with free days, or in a line of its own.
 *
 * Not in the calendar: activities with a shorter interval (hunt, lucky star, banquet, weekend offers), offers for a
 * player's first weeks (`handlers-first-weeks.ts`), and contests (`handlers-turns.ts`).
 */
const month = 28;

type Line = { readonly [Name in FunctionName]?: number };
type Schedule = Required<Pick<Activity, 'days' | 'every' | 'from'>>;

/** @param first day on which the first event begins; day 0 is a Thursday */
function consecutiveEvents(first: number, turns: Line): [name: string, schedule: Schedule][] {
  let from = first;
  return Object.entries(turns).map(([name, days]) => {
    const schedule = { days, every: month, from };
    from += days;
    return [name, schedule];
  });
}

const calendar: ReadonlyMap<string, Schedule> = new Map([
  // Festivals with a market stall and a kitchen, then festivals with a lottery
  ...consecutiveEvents(0, { XIN_CHUN_HE_XI: 7, qingmingtaqing: 7, laodongguangrong: 7, DuanWu: 7 }),
  ...consecutiveEvents(2, { laodongguangrong2: 7, midAutumn: 7, panda: 7, mergeCarnival: 7 }),
  // Exploration events. The first one must run from Monday to Sunday, because its shop has weekly limits.
  ...consecutiveEvents(4, { tongquexunfang: 7, lieyanqilin: 7, soulRecruit: 7, godbeast: 7 }),
  // Rewards for payments
  ...consecutiveEvents(0, {
    RECHARGE_RANK: 7,
    dailyRecharge: 7,
    CrossRechargeRank: 4,
    shenmowushuang: 3,
    ACT_DayFirstCharge: 7,
  }),
  // Packs that last for one or two weeks
  ...consecutiveEvents(0, { WEEK_CARD: 13, soulHero: 8, WUSHENJIANGLIN: 7 }),
  // Short offers, and previews of heroes and skins
  ...consecutiveEvents(1, {
    sanBeiyuanbao: 3,
    heroShow: 2,
    yuanbaoManJian: 3,
    heroSkin: 3,
    perfectGift: 4,
    caishenlingqian: 5,
    JINGYINGCESHI: 5,
    offline: 3,
  }),
  // Each server has its own periods for this event. Those that begin on these days are used.
  ...consecutiveEvents(13, { WineHero: 7 }),
]);

/** Returns when an event runs: `{ name: '端午粽意', ...scheduleOf('DuanWu'), tables: … }`. */
export function scheduleOf(button: FunctionName): Schedule {
  const schedule = calendar.get(button);
  if (!schedule) throw new Error(`${button} has no turn in the calendar of events`);
  return schedule;
}

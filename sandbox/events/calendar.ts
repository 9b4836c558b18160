import type { FunctionName } from '#app/enum/function-id';
import type { Activity } from './activities';

/**
 * The calendar of events and offers by the functions of their buttons. Each has its turn once in four weeks. What shares a
 * line follows one another, so that a player never finds more of a kind than he can play, and his bar of activities leaves
 * the city free. A new event goes where there is room, or takes its place in a line of its own.
 *
 * Beside them stand only what has a rhythm of its own (the hunt for treasure and the wheel of stars, which share each week,
 * the banquets, the weekend's offers), what belongs to a player's first weeks (`handlers-first-weeks.ts`), and contests
 * (`handlers-turns.ts`).
 */
const month = 28;

type Line = { readonly [Name in FunctionName]?: number };
type Rhythm = Required<Pick<Activity, 'days' | 'every' | 'from'>>;

/** @param first - the day of the month on which a line begins: 0 is a Thursday */
function line(first: number, turns: Line): [name: string, rhythm: Rhythm][] {
  let from = first;
  return Object.entries(turns).map(([name, days]) => {
    const rhythm = { days, every: month, from };
    from += days;
    return [name, rhythm];
  });
}

const calendar: ReadonlyMap<string, Rhythm> = new Map([
  // Festivals with a stall and a kitchen, and those with a lottery
  ...line(0, { XIN_CHUN_HE_XI: 7, qingmingtaqing: 7, laodongguangrong: 7, DuanWu: 7 }),
  ...line(2, { laodongguangrong2: 7, midAutumn: 7, panda: 7, mergeCarnival: 7 }),
  // What is explored step by step. The shop of the first counts from Monday to Sunday.
  ...line(4, { tongquexunfang: 7, lieyanqilin: 7, soulRecruit: 7, godbeast: 7 }),
  // What rewards charges
  ...line(0, {
    RECHARGE_RANK: 7,
    dailyRecharge: 7,
    CrossRechargeRank: 4,
    shenmowushuang: 3,
    ACT_DayFirstCharge: 7,
  }),
  // Packs for the days of a week
  ...line(0, { WEEK_CARD: 13, soulHero: 8, WUSHENJIANGLIN: 7 }),
  // Short offers, and what is only to be looked at
  ...line(1, {
    sanBeiyuanbao: 3,
    heroShow: 2,
    yuanbaoManJian: 3,
    heroSkin: 3,
    perfectGift: 4,
    caishenlingqian: 5,
    JINGYINGCESHI: 5,
    offline: 3,
  }),
  // It runs in the weeks of each server: in the one that begins in these days.
  ...line(13, { WineHero: 7 }),
]);

/** When an event runs: `{ name: '端午粽意', ...inMonth('DuanWu'), tables: … }`. */
export function inMonth(button: FunctionName): Rhythm {
  const rhythm = calendar.get(button);
  if (!rhythm) throw new Error(`${button} has no turn in the calendar of events`);
  return rhythm;
}

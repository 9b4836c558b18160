/*
 * Supplies the tables of the tournament 九州逐鹿: its shop, help texts, settings, computer players and
 * betting odds. Short lists of names, generals, shares and ranks are expanded into rows when the
 * module loads, and the default export gathers them by table. The two variants of the event share
 * one set of rules, but each has its own button, closing help line and first season.
 */
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import { HeroId } from '#app/enum/hero-id';
import type { Tables } from '#app/ref/ref-rows';
import type { ComputerPlayer } from '#app/ref/row-shapes';
import { rounded } from './shared/curves';
import { eventButton } from './shared/event-button';
import { goods } from './shared/goods';
import { helpText } from './shared/help-text';
import { fromLevel, wareRow, weekly } from './shared/wares';

const { dianWei, zhangLiao, simaYi, zhenMi, zhangFei, zhaoYun, zhugeLiang, huangYueying, guanYu, yueJin } =
  HeroId;
const { diamonds, arenaCoins } = Currency;
const { rareVoucher, shardsOf5Stars, ascensionPill } = Item;
/**
 * The same id as 九州币 in `sundriesRef` of ref/bag.ts, so the two must agree. Shop prices and the
 * sum for a season both use it.
 */
const chips = 1500004;
const arenaShop = 5;

// ---- Bots for the free places

const regions = ['幽州', '并州', '凉州', '冀州', '兖州', '徐州', '荆州', '益州'];
const posts = ['校尉', '都尉', '司马', '从事'];
const generals = [
  dianWei,
  zhangLiao,
  simaYi,
  zhenMi,
  zhangFei,
  zhaoYun,
  zhugeLiang,
  huangYueying,
  guanYu,
  yueJin,
];
const faces = [0, 1, 2, 3, 4, 5, 6, 7].map(hero => 311001 + hero);
const [firstComputer, plainFrame] = [3700, 320001];

const computers: (ComputerPlayer & { heroes: number[] })[] = posts.flatMap((post, rank) =>
  regions.map((region, at) => {
    // Runs from 0 to 31 over all posts and regions, which gives each bot its own index (3700 to
    // 3731) and level (64 down to 33). Bot 11 starts at general 33 % 10 = 3 and takes places 3 to
    // 7 of the list. Five of ten in a row can't repeat a general.
    const number = rank * regions.length + at;
    return {
      index: firstComputer + number,
      name: region + post,
      level: 64 - number,
      head: faces[number % faces.length],
      avatarFrameRefId: plainFrame,
      heroes: [0, 1, 2, 3, 4].map(place => generals[(3 * number + place) % generals.length]),
    };
  }),
);

// ---- Bets

/** Tenths of all chips that are on the left player. The odds are the inverse, less 5 %. */
const shares = [1, 2, 3, 4, 5, 6, 7, 8, 9];
/**
 * In thousandths, rounded to tens: five tenths give 950 / 5 = 190, so 1900, which is 1.9 times the
 * bet. A share of 0 would divide by zero, so `shares` must stay within 1 to 9, where `10 - left`
 * is valid too.
 */
const oddsOf = (share: number): number => Math.max(Math.round(950 / share) * 10, 1050);

// ---- Rewards by rank

const tiers: readonly (readonly [first: number, last: number])[] = [
  [1, 1],
  [2, 2],
  [3, 4],
  [5, 8],
  [9, 16],
  [17, 32],
  [33, 64],
];

/**
 * Tier 0 gets the whole sum. Before rounding, 3000 becomes 2100 in the next tier and 1470 in the
 * one after. The minimum of 1 keeps small sums from rounding to nothing.
 */
const share = (whole: number, tier: number): number => Math.max(rounded(whole * 0.7 ** tier), 1);

/**
 * These texts repeat settings below, such as the 2 + 9 + 1 `phaseHours` that make twelve hours and
 * the ten `selectionPoints`, so change both together.
 */
const rules = [
  '每届赛事自周一十一时起，每十二小时一轮；达到开启等级的君主自动参赛。',
  '每轮先是两小时准备，再是九小时竞猜，最后交战。对阵期间可随时调整阵容。',
  '选拔赛共六轮，每胜一场得十分；积分最高的三十二位进入淘汰赛，一败即止。',
  '每轮有一场对局开放竞猜，猜中者按竞猜时的倍数得九州币，本轮结束时发放；九州币可在竞技商城换取物资。',
  '决赛结束后，按最终名次由邮件发放奖励。',
];

export default {
  functionActOpenRef: [eventButton('jiuzhouzhulu', '争霸', 450), eventButton('jiuzhouzhulucs', '鼎', 460)],

  // Items in the arena's shop that are paid with chips.
  shopRef: [
    wareRow(arenaShop, 101, chips, ['招贤令', rareVoucher, 1, 400, weekly(10), fromLevel(45)]),
    wareRow(arenaShop, 102, chips, ['五星武将碎片', shardsOf5Stars, 10, 1500, weekly(3), fromLevel(45)]),
    wareRow(arenaShop, 103, chips, ['突破丹', ascensionPill, 50, 250, weekly(10), fromLevel(45)]),
  ],

  systemDescRef: [
    helpText(
      NormalInfoType.jiuzhoubenfushuoming,
      '九州逐鹿',
      ...rules,
      '只与本服君主较量，与跨服赛事隔周轮流举行。',
    ),
    helpText(
      NormalInfoType.jiuzhoukuafushuoming,
      '跨服九州逐鹿',
      ...rules,
      '各服君主同场较量，与本服赛事隔周轮流举行。',
    ),
  ],

  jiuZhouConfigRef: [
    { key: 'firstSeason', value: '2026-01-12T11:00:00+08:00' },
    { key: 'firstSeasonCS', value: '2026-01-05T11:00:00+08:00' },
    { key: 'daysBetweenSeasons', value: 14 },
    { key: 'phaseHours', value: [2, 9, 1] },
    { key: 'entrants', value: 64 },
    { key: 'selectionPoints', value: 10 },
    { key: 'seasonChips', value: [goods(chips, 2000)] },
    { key: 'maxBet', value: 1000 },
    {
      key: 'rankReward',
      value: tiers.map(([min, max], tier) => ({
        min,
        max,
        reward: [
          goods(diamonds, share(3000, tier)),
          goods(arenaCoins, share(5000, tier)),
          goods(rareVoucher, share(15, tier)),
          goods(shardsOf5Stars, share(50, tier)),
        ],
      })),
    },
  ],

  jiuZhouAiRef: computers,

  jiuZhouOddsRef: shares.map(left => ({
    id: left,
    leftOdds: oddsOf(left),
    rightOdds: oddsOf(10 - left),
  })),
} satisfies Tables;

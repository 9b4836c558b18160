import type { Tables } from '#app/ref/ref-rows';
import type { ComputerPlayer } from '#app/ref/row-shapes';
import { rounded } from './shared/curves';
import { eventButton } from './shared/event-button';

const [diamonds, arenaCoin, rareVoucher, shardsOf5Stars] = [100002, 100003, 200003, 200008];
const chips = 1500004;

const goods = (refId: number, number: number) => ({ refId, number });

// ---- Those who fill the places that no player takes

const regions = ['幽州', '并州', '凉州', '冀州', '兖州', '徐州', '荆州', '益州'];
const posts = ['校尉', '都尉', '司马', '从事'];
const generals = [800101, 800102, 800103, 800104, 800201, 800202, 800203, 800204, 800205, 800105];
const faces = [310001, 310002];
const [firstComputer, plainFrame] = [3700, 320001];

const computers: (ComputerPlayer & { heroes: number[] })[] = posts.flatMap((post, rank) =>
  regions.map((region, at) => {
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

/** How many of ten chips lie on the left one. Whoever wins shares all of them, less a little for the house. */
const shares = [1, 2, 3, 4, 5, 6, 7, 8, 9];
const oddsOf = (share: number): number => Math.max(Math.round(950 / share) * 10, 1050);

// ---- What the places win

const tiers: readonly (readonly [first: number, last: number])[] = [
  [1, 1],
  [2, 2],
  [3, 4],
  [5, 8],
  [9, 16],
  [17, 32],
  [33, 64],
];

const share = (whole: number, tier: number): number => Math.max(rounded(whole * 0.7 ** tier), 1);

export default {
  functionActOpenRef: [eventButton('jiuzhouzhulu', '争霸', 450), eventButton('jiuzhouzhulucs', '争霸', 460)],

  jiuZhouConfigRef: [
    // Both begin on a Monday at nine and take turns, week by week.
    { key: 'firstSeason', value: '2026-01-12T09:00:00+08:00' },
    { key: 'firstSeasonCS', value: '2026-01-05T09:00:00+08:00' },
    { key: 'daysBetweenSeasons', value: 14 },
    // Of each round: to prepare, to bet, to fight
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
          goods(arenaCoin, share(5000, tier)),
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

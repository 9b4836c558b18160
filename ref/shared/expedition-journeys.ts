import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import type { Condition, Goods } from '#app/ref/row-shapes';
import type { TalkLine } from '#app/ref/rows/expedition';
import type { Land } from '../expedition-lands';
import { goodsOfPairs } from './goods';
import { badgeEssence } from './hero-badge-goods';

const { liaoHua, huangGai, yueJin, ganNing, zhouTai, huangYueying, zhangLiao, dianWei, jiangZiya } = HeroId;

/** An event at a marked cell of the map. */
export type JourneyEvent = {
  /** Mark of another event, which must be finished before this one appears. */
  after?: string;
} & (
  | { kind: 'enemies'; army: string; captain?: string; growth: number; figure?: string }
  | { kind: 'talk'; figure: string; lines: TalkLine[] }
  | { kind: 'chest'; goods: Goods[] }
  | { kind: 'hall'; heroes: number[]; star: number; level: number }
  | { kind: 'ring'; to: string }
  | { kind: 'gate'; opensAfter: string[] }
  | { kind: 'shrine'; goods: Goods[] }
  | { kind: 'statue' | 'spring' }
);

interface Journey {
  land: Land;
  name: string;
  desc: string;
  picture: string;
  badge: number;
  openNeed: Condition[];
  opening: TalkLine[];
  events: Record<string, JourneyEvent>;
}

const { gold, diamonds, heroExperience } = Currency;
const { commonVoucher, rareVoucher, ascensionPill } = Item;
const badgeId = (at: number): number => 1_700_001 + at;

const chest = (...goods: [refId: number, number: number][]): JourneyEvent => ({
  kind: 'chest',
  goods: goodsOfPairs(goods),
});
const shrine = (amount: number): JourneyEvent => ({
  kind: 'shrine',
  goods: [{ refId: badgeEssence, number: amount }],
});
const enemies = (army: string, growth: number, captain?: string): JourneyEvent => ({
  kind: 'enemies',
  army,
  growth,
  captain,
});
/** A line of a character who looks like a hero, and the player's answer. */
const says = (name: string, hero: string, desc: string): TalkLine => ({ name, icon: `hero/${hero}`, desc });
const answers = (desc: string): TalkLine => ({ desc });

export const journeys: Journey[] = [
  {
    land: 'taoyuan',
    name: '桃园旧梦',
    desc: '涿郡城外，桃花年年如旧。黄巾余党盘踞旧地，乡人不敢归家。拨开迷雾，重走结义之路，把被劫走的财物一一寻回。',
    picture: 'map/chapter-4',
    badge: badgeId(0),
    openNeed: [{ type: 'res', subType: 100_032, value: 47 }],
    opening: [
      answers('这片桃林，便是当年结义之处。如今雾锁四野，只听得见乌鸦叫。'),
      answers('先往前探路。雾散之处，或有乡人指点，也或有贼人埋伏。'),
    ],
    events: {
      A: {
        kind: 'talk',
        figure: '西施',
        lines: [
          says('浣纱女子', '西施', '将军留步！前面的石桥昨夜被黄巾余党占了，过桥的人都要留下买路钱。'),
          answers('区区毛贼，何足道哉。除了石桥，可还有别的路？'),
          says(
            '浣纱女子',
            '西施',
            '过了桥往北，有一尊石像，心诚者可得赐福。再往北是关城，守将不除，[color=#C8501E]城门[/color]便不会开。',
          ),
        ],
      },
      a: chest([diamonds, 30], [badgeEssence, 10]),
      B: enemies('黄巾', 117),
      b: chest([gold, 200_000], [heroExperience, 60_000]),
      S: { kind: 'statue' },
      c: chest([badgeEssence, 15], [ascensionPill, 20]),
      C: enemies('黄巾', 126),
      W: shrine(10),
      Y: { kind: 'hall', heroes: [liaoHua, huangGai, yueJin], star: 8, level: 90 },
      d: chest([commonVoucher, 3], [badgeEssence, 10]),
      H: { kind: 'spring' },
      D: enemies('黄巾', 135),
      G: { kind: 'gate', opensAfter: ['D'] },
      T: { kind: 'ring', to: 'U', after: 'D' },
      e: chest([diamonds, 50], [ascensionPill, 30]),
      U: { kind: 'ring', to: 'T' },
      E: enemies('黄巾', 149, '程远志'),
      f: { ...chest([badgeId(2), 1], [badgeEssence, 20]), after: 'E' },
      g: { ...chest([diamonds, 80], [rareVoucher, 1]), after: 'E' },
    },
  },
  {
    land: 'lushui',
    name: '泸水南征',
    desc: '泸水瘴气弥漫，五月方可渡。蛮王据险而守，林中象鼓不绝。攻心为上，攻城为下，先寻向导，再图深入。',
    picture: 'map/jungle',
    badge: badgeId(1),
    openNeed: [{ type: 'res', subType: 100_032, value: 50 }],
    opening: [
      answers('五月渡泸，深入不毛。此地林深水急，一步也错不得。'),
      answers('传令下去：遇泉则休，遇敌则缓，伤者不可强行。'),
    ],
    events: {
      A: {
        kind: 'talk',
        figure: '姜子牙',
        lines: [
          says('渡口钓叟', '姜子牙', '老朽在此钓了三十年，还没见过敢往南走的兵马。'),
          answers('蛮兵扰边，不得不来。还请老丈指一条明路。'),
          says(
            '渡口钓叟',
            '姜子牙',
            '两道水，一道墙。墙门只听[color=#C8501E]桥头蛮将[/color]的号角。墙后有石阵，踏进去便到对岸。',
          ),
        ],
      },
      a: chest([gold, 300_000], [badgeEssence, 12]),
      B: enemies('南蛮', 144),
      b: chest([diamonds, 40], [heroExperience, 90_000]),
      S: { kind: 'statue' },
      C: enemies('南蛮', 149),
      c: chest([badgeEssence, 20], [ascensionPill, 30]),
      Y: { kind: 'hall', heroes: [ganNing, zhouTai, huangYueying], star: 9, level: 100 },
      H: { kind: 'spring' },
      d: chest([commonVoucher, 5], [badgeEssence, 12]),
      G: { kind: 'gate', opensAfter: ['C'] },
      D: enemies('南蛮', 153),
      e: chest([diamonds, 60], [ascensionPill, 30]),
      P: { kind: 'ring', to: 'Q' },
      W: shrine(15),
      E: enemies('南蛮', 156),
      f: chest([badgeId(3), 1], [badgeEssence, 15]),
      Z: { kind: 'statue' },
      Q: { kind: 'ring', to: 'P' },
      i: chest([rareVoucher, 1], [badgeEssence, 15]),
      F: enemies('南蛮', 161),
      X: { kind: 'spring' },
      j: chest([diamonds, 60], [gold, 400_000]),
      I: enemies('南蛮', 171, '孟获'),
      k: { ...chest([badgeEssence, 30], [ascensionPill, 50]), after: 'I' },
      l: { ...chest([diamonds, 100], [rareVoucher, 2]), after: 'I' },
    },
  },
  {
    land: 'saiwai',
    name: '塞外寻踪',
    desc: '出塞三千里，黄沙尽处是雪山。商队在此失踪，只余驼铃。越过两道边墙，查清是谁在雪夜里举火。',
    picture: 'map/grassland',
    badge: badgeId(4),
    openNeed: [
      { type: 'res', subType: 100_032, value: 55 },
      { type: 'climbTower', value: 40 },
    ],
    opening: [
      answers('大漠孤烟，驼铃已绝。失踪的商队，最后便是从这里出关的。'),
      answers('前路极远，伤兵须沿途寻泉将养。切莫逞一时之勇。'),
    ],
    events: {
      A: {
        kind: 'talk',
        figure: '貂蝉',
        lines: [
          says('商队舞姬', '貂蝉', '将军，商队遇袭那夜，只有我藏在空酒瓮里逃了出来。'),
          answers('可看清是什么人？'),
          says(
            '商队舞姬',
            '貂蝉',
            '西凉的刀，乌桓的马。他们把货物分藏在[color=#C8501E]十四口箱子[/color]里，一路埋到雪山脚下。',
          ),
        ],
      },
      a: chest([gold, 400_000], [badgeEssence, 15]),
      B: enemies('西凉', 141),
      b: chest([diamonds, 50], [heroExperience, 120_000]),
      S: { kind: 'statue' },
      C: enemies('西凉', 147),
      c: chest([badgeEssence, 20], [ascensionPill, 40]),
      Y: { kind: 'hall', heroes: [zhangLiao, dianWei, jiangZiya], star: 10, level: 115 },
      D: enemies('西凉', 155, '李傕'),
      d: chest([commonVoucher, 5], [badgeEssence, 15]),
      G: { kind: 'gate', opensAfter: ['D'] },
      H: { kind: 'spring' },
      e: chest([diamonds, 60], [ascensionPill, 40]),
      E: enemies('西凉', 164),
      P: { kind: 'ring', to: 'Q', after: 'K' },
      f: chest([badgeId(5), 1], [badgeEssence, 20]),
      i: chest([rareVoucher, 1], [gold, 400_000]),
      F: enemies('乌桓', 171),
      Z: { kind: 'statue' },
      j: chest([diamonds, 60], [badgeEssence, 20]),
      I: enemies('乌桓', 179),
      W: shrine(20),
      J: { kind: 'spring' },
      k: chest([badgeEssence, 25], [ascensionPill, 40]),
      K: enemies('西凉', 185, '华雄'),
      l: chest([diamonds, 80], [commonVoucher, 5]),
      M: { kind: 'gate', opensAfter: ['K'] },
      Q: { kind: 'ring', to: 'P' },
      L: enemies('乌桓', 189),
      X: { kind: 'spring' },
      m: chest([badgeId(6), 1], [badgeEssence, 25]),
      n: chest([rareVoucher, 2], [ascensionPill, 50]),
      N: enemies('乌桓', 202, '蹋顿'),
      o: { ...chest([badgeEssence, 50], [heroExperience, 300_000]), after: 'N' },
      p: { ...chest([diamonds, 150], [rareVoucher, 3]), after: 'N' },
    },
  },
];

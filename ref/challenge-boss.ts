/*
 * Defines the bosses of the `BossServer` event together with their monsters, rewards and help
 * text. The position of a boss in `bosses` gives its row id, its monster id and its figure id, so
 * the event rows and the rows from `bossRows` point at each other without a lookup. Reordering
 * that list therefore moves the ids to other bosses.
 */
import { Currency, Item } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { bossRows, endlessLife } from './shared/bosses';
import { eventButton } from './shared/event-button';
import { goods } from './shared/goods';
import { helpText } from './shared/help-text';
import { fighter, guard, strategist } from './shared/hero-skills';
import type { skillForms } from './shared/skill-forms';

const { gold, diamonds } = Currency;
const { rareVoucher, ascensionPill, shardsOf5Stars } = Item;

/** The bosses in their order, with the figure that they use. */
const bosses: [name: string, body: string, type: number, skill: string, form: keyof typeof skillForms][] = [
  ['开山巨灵', '巨人', guard, '开山裂地', 'breach'],
  ['覆海蛇王', '紫蛇王', strategist, '覆海狂澜', 'flood'],
  ['撼岳魔猿', '幽巨猿', fighter, '撼岳怒吼', 'roar'],
];
/**
 * Shown level of all three bosses; their `strength` below is set separately and doesn't follow it.
 */
const level = 100;

/**
 * Steps of 100 give 890,001, 890,101 and 890,201, which leaves a gap of ids after each boss.
 */
const monsterId = (at: number): number => 890_001 + at * 100;
const figureId = (at: number): number => 339_101 + at;

/** Rewards by rank. The last one is for all other participants. */
const rankTiers: [min: number, max: number, reward: Goods[]][] = [
  [1, 1, [goods(diamonds, 1000), goods(shardsOf5Stars, 60), goods(rareVoucher, 5)]],
  [2, 2, [goods(diamonds, 800), goods(shardsOf5Stars, 50), goods(rareVoucher, 4)]],
  [3, 3, [goods(diamonds, 600), goods(shardsOf5Stars, 40), goods(rareVoucher, 3)]],
  [4, 10, [goods(diamonds, 400), goods(shardsOf5Stars, 20), goods(rareVoucher, 2)]],
  [11, 20, [goods(diamonds, 300), goods(ascensionPill, 150), goods(rareVoucher, 1)]],
  [21, 50, [goods(diamonds, 200), goods(ascensionPill, 100)]],
  [51, 9999, [goods(diamonds, 100), goods(ascensionPill, 50)]],
];

/**
 * Both `bossServerRef` and `bossRows` must use the same `monsterId` and `figureId`, or an event
 * row would name a monster that doesn't exist. The rank tiers adjoin without gaps: rank 10 is in 4
 * to 10 and rank 11 starts the next. The five attempts in the help text repeat `attackTimes`, so
 * change both together.
 */
export default {
  functionActOpenRef: [eventButton('BossServer', '虎', 500)],
  bossServerRef: bosses.map(([name], at) => ({
    refId: at + 1,
    name,
    level,
    ornamentRefId: figureId(at),
    monsterRefId: monsterId(at),
  })),

  bossServerConfigRef: [
    { key: 'attackTimes', value: 5 },
    { key: 'attackReward', value: [goods(gold, 100_000), goods(diamonds, 20), goods(ascensionPill, 20)] },
  ],

  bossServerRankRef: rankTiers.map(([min, max, reward]) => ({ min, max, reward })),

  ...bossRows(
    bosses.map(([name, body, type, skill, form], at) => ({
      refId: monsterId(at),
      figure: figureId(at),
      name,
      body,
      type,
      skill,
      form,
      strength: [endlessLife, 2600, 400, 120],
    })),
  ),

  systemDescRef: [
    helpText(
      NormalInfoType.quanfuboss,
      '全服首领',
      '每周三零时，巨兽现世，周六二十二时离去，各服君主皆可讨伐。',
      '三支队伍依次出战，每名武将只能编入其中一队，三队伤害合计。',
      '每期可讨伐五次，每次必有所得。',
      '以本期单次最高伤害排名，巨兽离去之时发放奖励，由驿站送达。',
    ),
  ],
} satisfies Tables;

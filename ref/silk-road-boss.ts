import { Currency } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';
import { rounded } from './shared/curves';
import { goods } from './shared/goods';
import { guard } from './shared/hero-skills';
import { leaderRows } from './shared/monster-rows';
import { pendants } from './shared/wife-goods';

const { gold, diamonds } = Currency;

const name = '黄金骆驼';

/** HP of the evening's gold camels in millions. The last one repeats. */
const hitPoints = [40, 60, 80, 100, 120];

const monsterId = (at: number): number => 889_001 + at * 100;

/** Attack, defence and speed of the camels. Players who have just unlocked the road can survive them. */
const strength = [2000, 300, 120];

/** Size of a camel, which fills half of the battlefield. */
const scale = 1.6;

export default {
  silkBossRef: hitPoints.map((millions, at) => ({
    refId: at + 1,
    name,
    hp: (millions * 1_000_000) / 5,
    monsterRefId: monsterId(at),
    challengeReward: [goods(gold, rounded(50_000 * (1 + at / 2))), goods(diamonds, 20 + 5 * at)],
    killReward: [goods(diamonds, 100 + 50 * at), goods(pendants, 10 + 5 * at)],
  })),

  ...leaderRows(
    hitPoints.map((millions, at) => ({
      refId: monsterId(at),
      name,
      camp: 5,
      type: guard,
      skill: '踏沙冲阵',
      form: 'charge',
      strength: [millions * 1_000_000, ...strength],
    })),
    scale,
  ),
} satisfies Tables;

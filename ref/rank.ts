/*
 * Lists the rankings and, for three of them, the steps that a first player must reach. `steps`
 * turns a list of targets into rows and takes the rewards in turn from `prizes`, while a callback
 * writes each row's text from its target.
 */
import { Currency, Item } from '#app/enum/goods';
import { CmdRankType } from '#app/generated/enums';
import type { Tables } from '#app/ref/ref-rows';
import { numbers } from './shared/curves';

const { gold, diamonds } = Currency;
const { commonVoucher, ascensionPill, rareVoucher } = Item;

/**
 * Used twice on purpose: it scales `powers` up to the stored target and back down for the text. A
 * power of 10 is stored as 100,000 and shown as 10万.
 */
const tenThousand = 10_000;
const powers = [10, 20, 50, 100, 200, 300, 500, 800, 1200, 2000];
const prizes = [
  [diamonds, 50],
  [commonVoucher, 2],
  [gold, 100_000],
  [ascensionPill, 30],
  [diamonds, 100],
  [rareVoucher, 1],
] as const;

/** The steps of a ranking. All players can claim the reward as soon as one of them has reached a step. */
function steps(targets: readonly number[], write: (target: number) => string) {
  return targets.map((target, index) => {
    // Starts again after the sixth prize, so the seventh step gives 50 diamonds like the first.
    // The twelve chapter steps run through the list exactly twice.
    const [refId, number] = prizes[index % prizes.length];
    // Ids start at 1 in each ranking, so they identify a step just within its own table.
    return { id: index + 1, target, desc: write(target), reward: [{ refId, number }] };
  });
}

/**
 * The chapter targets are stage numbers from 10 to 120, and the text divides by the same 10 to get
 * the chapter back: 120 reads as chapter 12.
 */
export default {
  rankConfigRef: [
    { type: CmdRankType.MonsterPowerRank, name: '战力榜', img: 'ground/copy-ride', unit: '战力' },
    { type: CmdRankType.MainChapterRank, name: '征战榜', img: 'ground/copy-endless', unit: '征战关数' },
    { type: CmdRankType.PlatformCurrentRank, name: '擂台榜', img: 'ground/arena-strip', unit: '擂台积分' },
    { type: CmdRankType.ClimbTowerRank, name: '通天塔榜', img: 'ground/copy-godwar', unit: '层数' },
    { type: CmdRankType.Guild, name: '联盟榜', img: 'ground/guild-strip', unit: '联盟等级' },
    { type: CmdRankType.GHOUL, name: '地宫榜', img: 'ground/copy-daily', unit: '层数' },
    { type: CmdRankType.QiQinQiZong, name: '七擒七纵榜', img: 'map/camp-arena', unit: '积分' },
  ],

  rankRewardRef_5: steps(
    numbers(1, 10).map(step => 20 * step),
    floor => `首位登上通天塔第${floor}层`,
  ),
  rankRewardRef_12: steps(
    powers.map(power => power * tenThousand),
    power => `首位战力达到${power / tenThousand}万`,
  ),
  rankRewardRef_13: steps(
    numbers(1, 12).map(chapter => 10 * chapter),
    stage => `首位通关第${stage / 10}章`,
  ),
} satisfies Tables;

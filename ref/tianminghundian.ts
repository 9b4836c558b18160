/*
 * Builds a hall of twelve hero souls, each fought as one stage against a team of five. The order
 * of `called` drives everything: a soul's index gives its row id, its stage id, the strength of
 * its team and the size of its rewards. Names are resolved to heroes by `heroNamed` and
 * `heroTeam`, so they must match the names known there.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { Currency } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import type { Tables } from '#app/ref/ref-rows';
import { rounded } from './shared/curves';
import { goods } from './shared/goods';
import { helpText } from './shared/help-text';
import { shardsOf } from './shared/hero-shards';
import { heroNamed, heroTeam } from './shared/hero-team';

const { gold, diamonds } = Currency;
const souls = 1500014;

/** The souls from weakest to strongest, each with its team. */
const called: [name: string, ...others: string[]][] = [
  ['甄宓', '典韦', '张辽', '司马懿', '乐进'],
  ['周瑜', '周泰', '甘宁', '大乔', '黄盖'],
  ['赵云', '廖化', '张飞', '诸葛亮', '黄月英'],
  ['貂蝉', '董卓', '吕布', '张角', '乐进'],
  ['孙尚香', '周泰', '甘宁', '周瑜', '大乔'],
  ['西施', '妇好', '项羽', '姜子牙', '黄月英'],
  ['司马懿', '典韦', '张辽', '甄宓', '曹操'],
  ['诸葛亮', '张飞', '关羽', '赵云', '黄月英'],
  ['虞姬', '蒙恬', '白起', '张良', '西施'],
  ['关羽', '张飞', '赵云', '诸葛亮', '大乔'],
  ['吕布', '董卓', '貂蝉', '张角', '张辽'],
  ['项羽', '妇好', '虞姬', '姜子牙', '白起'],
];

/**
 * Takes the index from zero: the first soul gets 62000001. The hall's rows and both stage tables
 * call it, which keeps their ids equal.
 */
const stageId = (index: number): number => 62_000_001 + index;

/**
 * Strength and rewards grow with the index. 甄宓 at 0 has level 76, 5 stars and a first reward of
 * 200 souls and 100 diamonds; 项羽 at 11 has level 142, 8 stars, 640 souls and 320 diamonds. Moving
 * a soul in the list changes its ids as well.
 */
export default {
  tianMingHunDianRef: called.map(([name], index) => ({
    refId: index + 1,
    heroId: heroNamed(name).refId,
    stageRefId: stageId(index),
  })),

  // Battles read their stages from this table, not from the hall's own.
  stageRef_13: called.map(([stageName], index) => ({
    stageRefId: stageId(index),
    fightType: enumBattleType.tianminghundian,
    stageName,
    scene: 102,
  })),

  stageRef_62: called.map(([name, ...others], index) => ({
    stageRefId: stageId(index),
    fightType: enumBattleType.tianminghundian,
    stageName: name,
    enemy: heroTeam([name, ...others], { level: 76 + 6 * index, star: 5 + Math.floor(index / 3) }),
    firstReward: [
      goods(shardsOf(heroNamed(name).refId), 20),
      goods(souls, 200 + 40 * index),
      goods(diamonds, 100 + 20 * index),
      goods(gold, rounded(150_000 * (1 + index / 4))),
    ],
    reward: [
      goods(shardsOf(heroNamed(name).refId), 2),
      goods(souls, 60 + 8 * index),
      goods(gold, rounded(50_000 * (1 + index / 4))),
    ],
  })),

  systemDescRef: [
    helpText(
      NormalInfoType.tianminghundian,
      '天命魂殿',
      '殿中供奉历代名将英魂，择一而战，胜者得其首通之礼。',
      '已胜之英魂可直接扫荡，每日三次，不限何人。',
      '所得英魂，可在魂殿商城换取珍物。',
    ),
  ],
} satisfies Tables;

import { BAG_ITEM_TYPE } from '#app/enum/goods';
import {
  attributesOf,
  newHorse,
  powerOf,
  skillEffects,
} from '#app/game/battle-horse/stable/horse-attributes';
import type { CmdBattleHorseVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { findRow, getRow, rows, settingOf } from '#sandbox/core/tables';
import { pickByWeight } from '#sandbox/economy/draws';
import type { GoodsKinds } from '#sandbox/economy/goods';
import { refreshHero } from '#sandbox/hero/handlers-growth';

export type Horse = CmdBattleHorseVO;
type Skill = Horse['tlBattleHorseAttachedSkill'][number];

export const goods: GoodsKinds = {
  [BAG_ITEM_TYPE.BATTLE_HORSE]: {
    create: (player, refId) => createHorse(player, refId).uniqueId,
    count: ({ records }, refId) =>
      records.CmdBattleHorseVO.all().filter(horse => horse.refId === refId).length,
  },
};

/** Minimum number of skills of new horses, by quality. They may have one more. */
const bornWith: Record<number, number> = { 3: 1, 4: 2, 5: 3, 6: 4 };

/** Weights of skills by quality (purple, orange and red) and by level. */
const skillWeights: Record<number, number> = { 3: 70, 4: 25, 5: 5 };
const levelWeights: Record<number, number> = { 1: 60, 2: 30, 3: 10 };

/** Creates a horse for the player. Default: with random skills. */
export function createHorse(player: Player, refId: number, skills?: readonly number[]): Horse {
  const { quality } = getRow('battleHorseRef', refId);
  const learnt = skills ?? drawSkills(player, bornWith[quality] + player.world.random.below(2));
  const horse = player.records.CmdBattleHorseVO.put({
    ...newHorse(findRow, refId),
    uniqueId: player.world.newId(),
    exp: 0,
    lock: false,
    new: true,
    tlBattleHorseAttachedSkill: inSlots(learnt),
    configInfo: { configInfos: [], monsterPower: 0 },
  });
  changed(player, horse);
  return horse;
}

/** Updates the attributes of a horse and its rider. Must be called after every change of a horse. */
export function changed(player: Player, horse: Horse): void {
  const attributes = attributesOf(findRow, horse);
  const beside = skillEffects(findRow, horse).map(({ type, incValue = 0 }) => ({ type, value: incValue }));
  horse.configInfo = {
    configInfos: attributes.map(({ type, value }) => ({ refId: type, value })),
    // `powerOf` subtracts the base values that every hero has. The rider already has those, so skills count in full.
    monsterPower: powerOf(findRow, attributes) + beside.reduce((sum, each) => sum + worth(each), 0),
  };
  const rider = horse.monsterUniqueId && player.records.CmdMonsterVO.find(horse.monsterUniqueId);
  if (rider) refreshHero(player, rider);
}

/** Returns a horse that can be used up or change owners. Refuses horses that are ridden or locked. */
export function freeHorse({ records }: Player, uniqueId: Int64): Horse {
  const horse = records.CmdBattleHorseVO.get(uniqueId);
  if (horse.monsterUniqueId) refuse('该战马正在骑乘中');
  return horse.lock ? refuse('该战马已锁定') : horse;
}

/** Deletes a horse and returns the goods that were spent on its level and cultivation. */
export function useUpHorse(player: Player, uniqueId: Int64): Goods[] {
  const { refId, level, exp, cultivation } = freeHorse(player, uniqueId);
  player.records.CmdBattleHorseVO.delete(uniqueId);
  const [{ levelUpGoodRefId }] = rows('battleHorseLevelRef').rows;
  const fed = rows('battleHorseLevelRef')
    .rows.filter(row => row.level <= level)
    .reduce((sum, { levelUpNeedExp }) => sum + levelUpNeedExp, exp);
  const grain = cultivationGoods();
  const bags = Math.floor((cultivation - qualityOf(refId).cultivateVal) / grain.number);
  return [
    { refId: levelUpGoodRefId, number: fed },
    { refId: grain.refId, number: bags },
  ].filter(({ number }) => number > 0);
}

export function qualityOf(refId: number): RefRow<'battleHorseQualityRef'> {
  return getRow('battleHorseQualityRef', getRow('battleHorseRef', refId).quality, 'quality');
}

/** Returns the item for cultivation. `number` is the cultivation that one of them adds. */
export function cultivationGoods(): Goods {
  return settingOf('battleHorseConfigRef', 'cultivateGood');
}

/** Returns all slots that are unlocked or filled. Slot 6 is only for awakened horses. */
export function openSlots({ refId, level, tlBattleHorseAttachedSkill }: Horse): number[] {
  const levels = settingOf('battleHorseConfigRef', 'unlockBattleHorseSkillLevel');
  const opened = Object.keys(levels)
    .map(Number)
    .filter(slot => level >= levels[slot]);
  const filled = tlBattleHorseAttachedSkill.map(({ index }) => index);
  const last = getRow('battleHorseRef', refId).quality > 6 ? [6] : [];
  return [...new Set([...opened, ...filled, ...last])].sort((one, other) => one - other);
}

export const inSlots = (skills: readonly number[]): Skill[] =>
  skills.map((refId, at) => ({ index: at + 1, refId }));

/** Returns random skills, each of another kind. */
function drawSkills({ world: { random } }: Player, count: number): number[] {
  const all = rows('battleHorseAttachedSkillRef').rows.map(row => ({
    ...row,
    kind: getRow('skillRef', row.skill, 'id').same,
    weight: skillWeights[row.quality] * levelWeights[row.level],
  }));
  const drawn: typeof all = [];
  while (drawn.length < count) {
    drawn.push(
      pickByWeight(
        random,
        all.filter(({ kind }) => drawn.every(other => other.kind !== kind)),
      ),
    );
  }
  return drawn.map(({ refId }) => refId);
}

function worth({ type, value }: { type: number; value: number }): number {
  return Math.round(value * (findRow('attributeRef', type)?.fightPowerAdd ?? 1));
}

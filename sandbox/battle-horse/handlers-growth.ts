/*
 * Handles requests that move cultivation or skills from one horse to another. Cultivating and
 * transferring skills use up the giving horses, whose returned goods are handed to the player at
 * the end, while inheriting keeps both horses. What a horse passes on is read before it is used
 * up. Each altered horse that remains is reported through `changed`.
 */
import { inheritedCultivation } from '#app/game/battle-horse/stable/horse-attributes';
import type { RefRow } from '#app/ref/ref-rows';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { findRow, getRow, settingOf } from '#sandbox/core/tables';
import {
  changed,
  cultivationGoods,
  freeHorse,
  type Horse,
  inSlots,
  openSlots,
  qualityOf,
  useUpHorse,
} from './handlers-stable';

type SkillRow = RefRow<'battleHorseAttachedSkillRef'>;

/** Transfers between two horses. */
export default handlers({
  CmdBattleHorseCultivateReqMsg(player, { uniqueId, costUniqueId, costGoodNum = 0 }) {
    const horse = player.records.CmdBattleHorseVO.get(uniqueId);
    const { cultivateMax } = qualityOf(horse.refId);
    if (horse.cultivation >= cultivateMax) refuse('培养值已达上限');
    if (!costUniqueId.length && !costGoodNum) refuse('请选择消耗的材料');
    // Must precede the sum, since an id listed twice would count its horse twice.
    checkOthers(uniqueId, costUniqueId);
    const grain = cultivationGoods();
    player.pay({ refId: grain.refId, number: 1 }, costGoodNum);
    const given = costUniqueId.map(
      id => qualityOf(player.records.CmdBattleHorseVO.get(id).refId).cultivateVal,
    );
    const back = costUniqueId.flatMap(id => useUpHorse(player, id));
    // Starts with the grain: 3 units worth 10 each and a horse worth 50 give 80. Whatever exceeds
    // `cultivateMax` is lost.
    const gained = given.reduce((sum, value) => sum + value, costGoodNum * grain.number);
    horse.cultivation = Math.min(horse.cultivation + gained, cultivateMax);
    changed(player, horse);
    return { reward: player.gain(back) };
  },

  CmdBattleHorseSkillTransferReqMsg(player, { uniqueId, costUniqueId, tlLockSkillIndex: locked }) {
    const horse = player.records.CmdBattleHorseVO.get(uniqueId);
    checkOthers(uniqueId, [costUniqueId]);
    // Worked out before anything is paid, so a transfer that teaches nothing is refused first.
    const skills = transferred(horse, freeHorse(player, costUniqueId), locked);
    const costs = settingOf('battleHorseConfigRef', 'lockBattleHorseSkillCost');
    // The price depends on the number of locked slots, with the first entry for none. A number
    // beyond the list is refused.
    player.pay(costs[locked.length] ?? refuse('锁定的技能过多'));
    horse.tlBattleHorseAttachedSkill = skills;
    const back = useUpHorse(player, costUniqueId);
    changed(player, horse);
    return { reward: player.gain(back) };
  },

  /** Swaps the cultivation or the skills of two horses. */
  CmdBattleHorseInheritReqMsg(player, { originUniqueId, targetUniqueId, cultivate, skill }) {
    const origin = freeHorse(player, originUniqueId);
    const target = player.records.CmdBattleHorseVO.get(targetUniqueId);
    checkOthers(targetUniqueId, [originUniqueId]);
    if (!cultivate && !skill) refuse('请选择传承的内容');
    if (cultivate) {
      // Both values are computed before either is assigned. Two separate assignments would
      // calculate the second from an already changed horse.
      [origin.cultivation, target.cultivation] = [
        inheritedCultivation(findRow, origin, target),
        inheritedCultivation(findRow, target, origin),
      ];
    }
    if (skill) exchangeSkills(origin, target);
    for (const horse of [origin, target]) changed(player, horse);
    return {};
  },
});

function checkOthers(uniqueId: number, others: readonly number[]): void {
  // For `[4, 4]` the set has one element and the list two, so the request is refused.
  if (others.includes(uniqueId) || new Set(others).size < others.length) refuse('请选择其他战马');
}

/**
 * Returns the horse's skills after the transfer. A new skill replaces a weaker one of its kind. Otherwise it takes an
 * empty slot or the slot of the weakest unlocked skill.
 */
function transferred(
  horse: Horse,
  teacher: Horse,
  locked: readonly number[],
): Horse['tlBattleHorseAttachedSkill'] {
  // Maps every open slot to its skill, or to undefined if it's empty.
  const slots = new Map(
    openSlots(horse).map(slot => [
      slot,
      horse.tlBattleHorseAttachedSkill.find(({ index }) => index === slot)?.refId,
    ]),
  );
  if (locked.some(slot => !slots.get(slot))) refuse('只能锁定已有的技能');
  /** Slots that can't be replaced. */
  const closed = new Set(locked);
  // A function, since `slots` and `closed` change with every skill learnt.
  const replaceable = () =>
    [...slots].filter(([slot, refId]) => refId && !closed.has(slot)) as [number, number][];
  let learnt = 0;
  for (const { refId } of teacher.tlBattleHorseAttachedSkill) {
    const alike = [...slots].find(([, known]) => known && kindOf(known) === kindOf(refId));
    // Of two skills of a kind, the known one stays if it's locked or at least as strong. Quality 3
    // at level 5 counts 305 and thus beats quality 2 at level 9 with 209.
    if (alike && (closed.has(alike[0]) || strengthOf(alike[1]!) >= strengthOf(refId))) continue;
    const empty = [...slots].find(([, known]) => !known);
    const [weakest] = replaceable().sort(([, one], [, other]) => strengthOf(one) - strengthOf(other));
    const place = alike ?? empty ?? weakest;
    // Without an empty slot, and with every skill locked or just learnt, there is no place left.
    if (!place) continue;
    slots.set(place[0], refId);
    // Keeps later skills of the same teacher from replacing this one.
    closed.add(place[0]);
    learnt++;
  }
  if (!learnt) refuse('没有可以遗传的技能');
  // Empty slots are left out, and the other skills keep their slot numbers.
  return [...slots].flatMap(([index, refId]) => (refId ? { index, refId } : []));
}

function exchangeSkills(one: Horse, other: Horse): void {
  // Copies both lists of ids first, since the assignments below overwrite them.
  const skills = [one, other].map(horse => horse.tlBattleHorseAttachedSkill.map(({ refId }) => refId));
  // Horses of a quality above 6 hold six skills, others five. Each horse is checked against the
  // number it would receive.
  const hasRoom = (horse: Horse, count: number) =>
    count <= (getRow('battleHorseRef', horse.refId).quality > 6 ? 6 : 5);
  if (!hasRoom(one, skills[1].length) || !hasRoom(other, skills[0].length)) refuse('技能位不足');
  one.tlBattleHorseAttachedSkill = inSlots(skills[1]);
  other.tlBattleHorseAttachedSkill = inSlots(skills[0]);
}

const rowOf = (refId: number): SkillRow => getRow('battleHorseAttachedSkillRef', refId);
/**
 * Goes from the attached skill to its row in `skillRef`. Skills with equal `same` are of one kind
 * there, even if their ids differ.
 */
const kindOf = (refId: number) => getRow('skillRef', rowOf(refId).skill, 'id').same;

/** Quality counts more than level. */
const strengthOf = (refId: number): number => rowOf(refId).quality * 100 + rowOf(refId).level;

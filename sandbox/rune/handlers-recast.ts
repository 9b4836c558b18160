import type { CmdRuneVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { findRow, getRow, rows, settingsOf } from '#sandbox/core/tables';
import { refreshHero } from '#sandbox/hero/handlers-growth';

const setting = settingsOf('runeConfigRef');

export type Rune = CmdRuneVO;
type Kind = RefRow<'runeRef'>;

export default handlers({
  /** Rerolls all attributes and skills that aren't locked. The player has to confirm the result. */
  CmdRuneRefineReqMsg(player, { runeUniqueId, tempSkillIndex, tempPropertyIndex }) {
    const rune = player.records.CmdRuneVO.get(runeUniqueId);
    if (isBeingRefined(rune)) refuse('精炼期间不能重铸');
    const kind = kindOf(rune);
    const keptSkills = new Map(lockedIn(rune.skill, tempSkillIndex));
    const keptAttributes = new Map(lockedIn(rune.propertyRefId, tempPropertyIndex));
    const locks = keptSkills.size + keptAttributes.size;
    if (locks >= kind.skills + kind.attributes) refuse('所有属性及技能全部锁定，无法进行重铸');
    player.pay(kind.refineCost);
    player.pay(setting('lockOneConsume'), locks);
    const luck = setting('refineLuck')[kind.order ?? 0];
    // Keeps the guaranteed skill for later if all skills are locked.
    const isLucky = !!luck && rune.refineTimes >= luck.times && keptSkills.size < kind.skills;
    rune.tempPropertyRefId = rollAttributes(player, kind, keptAttributes);
    rune.tempSkill = rollSkills(player, kind, keptSkills, isLucky);
    rune.refineTimes = isLucky ? 0 : rune.refineTimes + 1;
    changed(player, rune);
  },

  CmdRuneRefineConfirmReqMsg(player, { runeUniqueId }) {
    const rune = player.records.CmdRuneVO.get(runeUniqueId);
    if (!rune.tempSkill.length && !rune.tempPropertyRefId.length) refuse('没有可保存的重铸结果');
    Object.assign(rune, {
      skill: rune.tempSkill,
      propertyRefId: rune.tempPropertyRefId,
      tempSkill: [],
      tempPropertyRefId: [],
    });
    changed(player, rune);
  },
});

export function kindOf({ runeRefId }: Rune): Kind {
  return getRow('runeRef', runeRefId);
}

/** Returns whether a rune is between two steps of refinement. Then it can't be recast or dismantled. */
export function isBeingRefined({ levelUpTimes }: Rune): boolean {
  return !!levelUpTimes && !!findRow('runeLevelUpRef', levelUpTimes, 'number')?.nameSuffix;
}

/** Random skills and attributes of a new rune. */
export function newGifts(player: Player, refId: number): Pick<Rune, 'skill' | 'propertyRefId'> {
  const kind = getRow('runeRef', refId);
  return {
    skill: rollSkills(player, kind, new Map()),
    propertyRefId: rollAttributes(player, kind, new Map()),
  };
}

/** Updates the wearer, whose record contains a copy of the rune. Call it when a rune has changed. */
export function changed(player: Player, rune: Rune): void {
  const hero = player.records.CmdMonsterVO.find(rune.monsterUniqueId?.value ?? 0);
  if (!hero) return;
  hero.rune = hero.rune.map(worn => (worn.runeUniqueId === rune.runeUniqueId ? { ...rune } : worn));
  refreshHero(player, hero);
}

function lockedIn<Gift>(gifts: readonly Gift[], places: readonly number[]): [place: number, gift: Gift][] {
  return places.map(place => (place in gifts ? [place, gifts[place]] : refuse('锁定位置错误')));
}

/** Rolls the attributes that aren't kept. None appears twice. */
function rollAttributes(
  { world: { random } }: Player,
  { order, attributes }: Kind,
  kept: ReadonlyMap<number, number>,
): number[] {
  const taken = [...kept.values()].map(attributeOf);
  const all = rows('runePropertyRef').where('order', order)!.rows;
  return Array.from({ length: attributes }, (_, place) => {
    const refId =
      kept.get(place) ?? random.pick(all.filter(row => !taken.includes(row.effect[0].type))).refId;
    taken.push(attributeOf(refId));
    return refId;
  });
}

function attributeOf(refId: number): number {
  return getRow('runePropertyRef', refId).effect[0].type;
}

/** Rolls the skills that aren't kept. None appears twice. If `isLucky` is set, the first new one has the highest grade. */
function rollSkills(
  { world: { random } }: Player,
  { skills, skillGrades: [lowest, highest] }: Kind,
  kept: ReadonlyMap<number, Rune['skill'][number]>,
  isLucky = false,
): Rune['skill'] {
  const taken = [...kept.values()].map(({ skillRefId }) => nameOf(skillRefId));
  let luck = isLucky;
  return Array.from({ length: skills }, (_, place) => {
    const locked = kept.get(place);
    if (locked) return locked;
    const grade = luck ? highest : lowest + random.below(highest - lowest + 1);
    luck = false;
    const ofGrade = rows('runeSkillRef').where('level', grade)!.rows;
    const { skillId } = random.pick(ofGrade.filter(skill => !taken.includes(nameOf(skill.skillId))));
    taken.push(nameOf(skillId));
    // Grades are separate skills, so that the level is always 1.
    return { skillRefId: skillId, level: 1 };
  });
}

function nameOf(skillId: number): string {
  return getRow('skillRef', skillId, 'id').name;
}

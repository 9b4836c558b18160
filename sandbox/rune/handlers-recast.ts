import type { CmdRuneVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { findRow, getRow, rows, settingsOf } from '#sandbox/core/tables';
import { grown } from '#sandbox/hero/handlers-growth';

const setting = settingsOf('runeConfigRef');

export type Rune = CmdRuneVO;
type Kind = RefRow<'runeRef'>;

export default handlers({
  /** Rolls everything anew that is not locked. It waits beside what the rune has. */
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
    // Luck waits for a skill that is rolled.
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

/** Until its last step it can be neither recast nor taken apart. */
export function isBeingRefined({ levelUpTimes }: Rune): boolean {
  return !!levelUpTimes && !!findRow('runeLevelUpRef', levelUpTimes, 'number')?.nameSuffix;
}

/** What a new rune comes with. */
export function newGifts(player: Player, refId: number): Pick<Rune, 'skill' | 'propertyRefId'> {
  const kind = getRow('runeRef', refId);
  return {
    skill: rollSkills(player, kind, new Map()),
    propertyRefId: rollAttributes(player, kind, new Map()),
  };
}

/** To be called when a rune has changed: its wearer has a copy of it. */
export function changed(player: Player, rune: Rune): void {
  const hero = player.records.CmdMonsterVO.find(rune.monsterUniqueId?.value ?? 0);
  if (!hero) return;
  hero.rune = hero.rune.map(worn => (worn.runeUniqueId === rune.runeUniqueId ? { ...rune } : worn));
  grown(player, hero);
}

function lockedIn<Gift>(gifts: readonly Gift[], places: readonly number[]): [place: number, gift: Gift][] {
  return places.map(place => (place in gifts ? [place, gifts[place]] : refuse('锁定位置错误')));
}

/** No attribute comes twice. */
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

/** No skill comes twice. With luck the first new one is as good as the kind can have. */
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
    // Each grade is a skill of its own, which has one level.
    return { skillRefId: skillId, level: 1 };
  });
}

function nameOf(skillId: number): string {
  return getRow('skillRef', skillId, 'id').name;
}
